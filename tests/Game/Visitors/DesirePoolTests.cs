/*
 * Checks how a pool of visitor desires is filled and emptied by Refresh, which compares what is
 * built of each kind with the number of visitors. The tests set the counts on the pool's own
 * templates and then refresh.
 */
using Halvorn.Fennic.Agents.Visitors.Desires;

namespace Halvorn.Tests.Game.Visitors;

public sealed class DesirePoolTests
{
    private readonly DesirePool pool = new();

    /// <summary>Animals, decorations, stores and toilets; a hundred of each are on offer.</summary>
    [Theory]
    [InlineData(40, new[] { 0, 50, 95, 20 }, new[] { 3, 0, 0, 2 })]
    [InlineData(40, new[] { 95, 60, 95, 60 }, new[] { 2, 0, 0, 0 })]
    [InlineData(1, new[] { 0, 0, 0, 0 }, new[] { 1, 1, 1, 1 })]
    [InlineData(0, new[] { 0, 0, 0, 0 }, new[] { 0, 0, 0, 0 })]
    public void The_less_is_built_the_more_is_wished_for(int visitors, int[] built, int[] desires)
    {
        // Zip pairs by position, so the numbers in a row must follow the order of pool.Templates.
        foreach (var (kind, count) in pool.Templates.Zip(built)) (kind.BuiltItems, kind.AvailableItems) = (count, 100);
        pool.Refresh(visitors);
        Assert.Equal(desires, pool.Templates.Select(kind => pool.Desires.Count(desire => desire.Template == kind)));
    }

    [Fact]
    public void The_oldest_desire_is_met_first()
    {
        pool.Refresh(40);
        var toilets = pool.Desires.FindAll(desire => desire.Template.DesireType == VisitorDesireType.Toilets);
        (toilets[0].Template.BuiltItems, toilets[0].Template.AvailableItems) = (1, 5);
        // One toilet now stands, and this second refresh settles one desire of the three. The list
        // taken before still holds it, so its Disposing can be read after it has left the pool.
        pool.Refresh(40);
        Assert.Equal([true, false, false], toilets.Select(desire => desire.Disposing));
        Assert.DoesNotContain(toilets[0], pool.Desires);
    }
}
