using Halvorn.Fennic.Rules.Npcs;
using Halvorn.Fennic.Server.Features.Parks;

namespace Halvorn.Fennic.Server.Features.Npcs;

/// <summary>Somebody in the table "characters" who can walk about in a park.</summary>
internal sealed record NpcRow(
    string Id, string Kind, int Popularity, int GiftHours, int GiftHoursMore, int GiftHoursMost, IReadOnlyList<Entry> Gifts)
    : IObjectTemplate
{
    /// <summary>The key of a gift's chance among the others.</summary>
    public const string Chance = "chance";

    private const int Hour = 3600;

    /// <summary>A seller, who comes for a while and brings no gifts.</summary>
    public bool IsSpecial => Kind == "seller";

    public GiftTimes Times => new(GiftHours * Hour, GiftHoursMore * Hour, GiftHoursMost * Hour);
}
