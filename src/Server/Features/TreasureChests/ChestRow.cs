using Halvorn.Fennic.Rules.TreasureChests;

namespace Halvorn.Fennic.Server.Features.TreasureChests;

/// <summary>A kind of treasure chest in the table "chests".</summary>
internal sealed record ChestRow(string Id, int BaseMinutes, int IncreaseMinutes, int MostMinutes, IReadOnlyList<Entry> Rewards)
{
    public const string Weight = "weight";

    public ChestTimes Times => new(BaseMinutes, IncreaseMinutes, MostMinutes);
}
