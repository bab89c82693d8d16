/*
 * Checks the rules for the shape of a fence, for taking an extension away and for the number of
 * animals that fit, all as plain calculations without a server.
 */
using Halvorn.Fennic.Rules.Enclosures;

namespace Halvorn.Tests.Server.Enclosures;

public sealed class HousingTests
{
    /// <summary>
    /// Strips two cells high, arms one cell high and pieces that meet at a corner all fail. The
    /// empty string gives no cells and cannot be fenced either.
    /// </summary>
    [Theory]
    [InlineData("### ### ###", true)]
    [InlineData("###... ###... ###### ###### ######", true)]
    [InlineData("#### ####", false)]
    [InlineData("###.### ###.### ###.###", false)]
    [InlineData("###... ###... ###... ...### ...### ...###", false)]
    [InlineData("###.. ##### ###..", false)]
    [InlineData("", false)]
    public void A_fence_needs_one_piece_that_is_nowhere_too_narrow(string rows, bool fenced) => Assert.Equal(fenced, Shapes.CanBeFenced(
        [.. from row in rows.Split(' ').Index() from cell in row.Item.Index() where cell.Item == '#' select (cell.Index, row.Index)]));

    /// <summary>
    /// The 4.5 counts as 4 before an aquarium doubles it to 8, so of 24 places 20 or 16 remain for
    /// animals. Decorations keep 4 of 6. When both are too many, as with 21 and 5, the animals are
    /// named.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 0, false, ShrinkObstacle.MinSize)]
    [InlineData(1, 20, 4, false, ShrinkObstacle.None)]
    [InlineData(1, 21, 5, false, ShrinkObstacle.Animals)]
    [InlineData(1, 17, 0, true, ShrinkObstacle.Animals)]
    [InlineData(1, 16, 5, true, ShrinkObstacle.Decorations)]
    public void An_extension_goes_only_if_all_still_has_room(int extensions, int animals, int decos, bool aquarium, ShrinkObstacle obstacle)
    {
        var block = Housing.SpaceOfExtension(aquarium, name => name.EndsWith("multiplier") ? 2 : 4.5);
        Assert.Equal(obstacle, Housing.ObstacleToShrinking(extensions, new Room(animals, 24).Less(block), new Room(decos, 6).Less(2)));
    }

    /// <summary>
    /// Space 10 holds three animals that need 3 each, unless the limit is lower. A need of 0 gives
    /// 0 instead of a division by zero.
    /// </summary>
    [Theory]
    [InlineData(3, 2, 2), InlineData(3, 5, 3), InlineData(0, 5, 0)]
    public void There_is_room_for_as_many_as_fit_and_get_along(int neededSpace, int most, int possible) =>
        Assert.Equal(possible, new RoomMates(1, Space: 10, neededSpace, most).Possible);
}
