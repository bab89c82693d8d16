using Halvorn.Fennic.Rules.Npcs;

namespace Halvorn.Tests.Server.Npcs;

public sealed class GiftTimesTests
{
    [Theory]
    [InlineData(true, null, 0L), InlineData(false, null, 60L), InlineData(false, 0, null)]
    [InlineData(false, 1, 90L), InlineData(false, 3, 120L)]
    public void Only_a_new_guest_has_a_gift_at_once(bool isNew, int? giftsBefore, long? wait) =>
        Assert.Equal(wait, new GiftTimes(60, 30, 120).FirstWait(isNew, giftsBefore));
}
