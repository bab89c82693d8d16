/*
 * Turns the "guild" table's rows of kind "donation" into templates once, at construction, and
 * serves them by id.
 */
using Halvorn.Fennic.Server.Features.Economy;

namespace Halvorn.Fennic.Server.Features.Guilds.Donations;

/// <summary>What guilds can collect for.</summary>
internal sealed class DonationTemplates(Tables tables) : IFeature
{
    private readonly Dictionary<string, DonationTemplate> templates = tables.Read<Row>("guild").Where(row => row.Kind == "donation")
        .ToDictionary(row => row.Id, row => new DonationTemplate(
            row.Id, row.Level, Entry.Parse(row.Data).Whole("reusable") == 1, (BalancePrice)row.Price!, row.Actions[0]));

    public IEnumerable<DonationTemplate> All => templates.Values;

    /// <summary>
    /// Throws on an unknown id, so it is for ids of donations already started; Find gives null and
    /// suits ids that games send.
    /// </summary>
    public DonationTemplate this[string id] => templates[id];

    public DonationTemplate? Find(string id) => templates.GetValueOrDefault(id);

    private sealed record Row(string Kind, string Id, int Level, Price? Price, string Data, IReadOnlyList<Entry> Actions);
}
