/*
 * Checks how long a guest's first gift takes: 60, plus 30 for each earlier gift, but at most 120,
 * so three make 120 and not 150.
 */
using Halvorn.Fennic.Rules.Npcs;

namespace Halvorn.Tests.Server.Npcs;

public sealed class GiftTimesTests
{
    [Theory]
    [InlineData(true, 0, 0), InlineData(false, 0, 60), InlineData(false, 1, 90), InlineData(false, 3, 120)]
    public void Only_a_new_guest_has_a_gift_at_once(bool isNew, int giftsBefore, int wait) =>
        Assert.Equal(wait, new GiftTimes(60, 30, 120).FirstWait(isNew, giftsBefore));
}
