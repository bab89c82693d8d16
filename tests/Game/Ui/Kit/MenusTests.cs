/*
 * Checks where ring and context menus put their members, and that a ring can unfold while game
 * time stands still. The tests add a layout group to a GameScreen, and PlacesIn fills it, waits
 * for the layout and writes the members' middles, relative to the group's, as rounded text. The
 * members stay in the group, so PlacesIn with 0 only measures again.
 */
using System.Numerics;
using Halvorn.Engine.Canvas;
using Halvorn.Engine.Canvas.Widgets;
using Halvorn.Fennic.Ui.Kit.Menus;

namespace Halvorn.Tests.Game.Ui.Kit;

public sealed class MenusTests : IDisposable
{
    private readonly GameScreen screen = new();

    /// <summary>
    /// A full circle is divided by the count (360 / 4 = 90 degrees apart), while an open arc has
    /// members on both ends (180 / 2 = 90 for three). EvenOffset moves them on by half a step: 45
    /// degrees at radius 50 gives 35.36, rounded to 35.
    /// </summary>
    [Theory]
    [InlineData(4, 360, 0, DistributionMode.Default, CircleDirection.Counterclockwise, "50 0, 0 50, -50 0, 0 -50")]
    [InlineData(4, 360, 0, DistributionMode.EvenOffset, CircleDirection.Counterclockwise, "35 35, -35 35, -35 -35, 35 -35")]
    [InlineData(3, 180, 0, DistributionMode.Default, CircleDirection.Clockwise, "50 0, 0 -50, -50 0")]
    [InlineData(1, 90, 90, DistributionMode.Default, CircleDirection.Counterclockwise, "0 50")]
    public void Members_of_a_ring_share_its_arc(
        int count, float fill, float start, DistributionMode distribution, CircleDirection direction, string places)
    {
        var ring = screen.Add(new RingLayoutGroup { Radius = 50, Fill = fill, StartOffset = start });
        (ring.Distribution, ring.Direction) = (distribution, direction);
        Assert.Equal(places, PlacesIn(ring, count));
    }

    [Fact]
    public void Ring_spreads_out_even_while_the_game_is_halted()
    {
        var ring = screen.Add(new RingLayoutGroup { Radius = 50, Fill = 180 });
        var spread = PlacesIn(ring, 3);
        screen.World.Clock.Scale = 0;
        ring.DoRingAnimation();
        screen.Wait(0.04);
        var last = ring.Children[2];
        // The last member belongs at -50 0 and the first at 50 0, so an X from 0 to 49 catches it
        // still on its way.
        Assert.InRange(MiddleOf(last).X - MiddleOf(ring).X, 0, 49);
        screen.Wait(0.5);
        Assert.Equal(spread, PlacesIn(ring, 0));
    }

    /// <summary>
    /// Neighbours stand 100 apart and the rows are centred: five members need rows at 100, 0 and
    /// -100, while two share one row at 0.
    /// </summary>
    [Theory]
    [InlineData(2, "-50 0, 50 0")]
    [InlineData(3, "-100 50, 0 -50, 100 50")]
    [InlineData(4, "-150 50, -50 -50, 50 -50, 150 50")]
    [InlineData(5, "-200 100, -100 0, 0 -100, 100 0, 200 100")]
    public void Context_menu_hangs_lowest_in_the_middle(int count, string places) =>
        Assert.Equal(places, PlacesIn(screen.Add(new ContextMenuLayoutGroup()), count));

    public void Dispose() => screen.Dispose();

    /// <summary>Where the middles of members lie from that of their group.</summary>
    private string PlacesIn(Element group, int more)
    {
        for (; more > 0; more--) group.Object.Create("Member").Add(new Image { Size = new(80) });
        screen.Wait();
        var places = group.Children.Select(member => MiddleOf(member) - MiddleOf(group));
        return string.Join(", ", places.Select(place => $"{MathF.Round(place.X)} {MathF.Round(place.Y)}"));
    }

    private static Vector2 MiddleOf(Element element) => element.ToPixels(new(element.Width / 2, element.Height / 2));
}
