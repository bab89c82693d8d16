/*
 * Lists the guests and sellers of the table "characters" as templates, with their gift hours
 * turned into seconds.
 */
namespace Halvorn.Fennic.Server.Features.Npcs;

/// <summary>Guests with a name, who stay and bring presents.</summary>
internal sealed class NpcTemplates(Tables tables) : IFeature
{
    /// <summary>
    /// GiftHours of 2 becomes a Cooldown of 7200.
    /// </summary>
    private const int Hour = 3600;

    /// <summary>
    /// Rows of other kinds are left out. A gift's entry is used twice: its chance is read from it,
    /// and the whole entry is the action.
    /// </summary>
    [Templates("npcs", "getNpcTemplates")]
    public object GetTemplates() => new
    {
        Npcs = tables.Read<Row>("characters").Where(character => character.Kind is "guest" or "seller").Select(npc => new
        {
            _id = npc.Id,
            npc.Popularity,
            Cooldown = npc.GiftHours * Hour,
            CooldownStep = npc.GiftHoursMore * Hour,
            CooldownCap = npc.GiftHoursMost * Hour,
            SpecialNpc = npc.Kind == "seller",
            Rewards = npc.Gifts.Select(gift => new { Chance = gift.Number("chance"), Action = gift }),
            Variants = Array.Empty<object>(),
        }),
    };

    private sealed record Row(
        string Id, string Kind, int Popularity, int GiftHours, int GiftHoursMore, int GiftHoursMost, IReadOnlyList<Entry> Gifts);
}
