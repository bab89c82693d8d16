/*
 * Checks where an enclosure may grow by a block and which block it may lose, with shapes written
 * as short strings.
 */
using Halvorn.Fennic.Rules.Enclosures;

namespace Halvorn.Tests.Server.Enclosures;

public sealed class BlockGridTests
{
    /// <summary>
    /// The enclosure covers 10 to 17 on both axes, so its neighbours start at 6 or 18. With one
    /// free axis a block spans the whole side of 8, and a rotation by 90 degrees turns that axis.
    /// The order of the blocks matters, since the joined string is compared.
    /// </summary>
    [Theory]
    [InlineData(true, true, 0, "10 6 4x4, 14 6 4x4, 6 10 4x4, 18 10 4x4, 6 14 4x4, 18 14 4x4, 10 18 4x4, 14 18 4x4")]
    [InlineData(false, true, 0, "10 6 8x4, 10 18 8x4"), InlineData(false, true, 90, "6 10 4x8, 18 10 4x8")]
    [InlineData(false, false, 0, "")]
    public void An_enclosure_grows_at_its_sides_along_the_axes_that_it_may(bool x, bool z, int rotation, string blocks)
    {
        var around = BlockGrid.Limited(10, 10, rotation, (x, z), strip: (8, 8)).Around([.. new EnclosureBlock(10, 10, 8, 8).Cells]);
        Assert.Equal(blocks, string.Join(", ", around.Select(block => $"{block.X} {block.Y} {block.Width}x{block.Height}")));
    }

    /// <param name="rows">The blocks of the enclosure; "x" is the one to go.</param>
    [Theory]
    [InlineData("x#", true), InlineData("#x#", false), InlineData("x", false), InlineData("#x#/###", true), InlineData("x#/#.", false)]
    public void A_block_can_go_if_the_rest_stays_in_one_piece(string rows, bool spared)
    {
        var blocks = rows.Split('/')
            .SelectMany((row, y) => row.Select((mark, x) => (Mark: mark, At: new EnclosureBlock(x * 4, y * 4, 4, 4))))
            .Where(block => block.Mark != '.').ToList();
        Assert.Equal(spared, BlockGrid.CanSpare([.. blocks.SelectMany(block => block.At.Cells)], blocks.Single(b => b.Mark == 'x').At));
    }
}
