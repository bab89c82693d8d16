using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Ui.Sprites;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Social.Guilds.Donations;

/// <inheritdoc/>
public sealed class VOGuildDonationTemplate : IGuildDonationTemplate
{
    [JsonProperty("_id")] public MongoId Id { get; set; } = new();
    public int MinLevel { get; set; }
    public bool Reusable { get; set; }
    public int Price { get; set; }
    public Currency Currency { get; set; }
    public VOGuildAction? Action { get; set; }

    public static string GetDescriptionTranslation(string id) => Loca.Get($"{id}_description");

    /// <summary>All of one kind share it: what counts them stands at the end of the id.</summary>
    public static Sprite? GetIcon(string id) => IconUtils.GetIcon($"icon_{(id.LastIndexOf('_') is >= 0 and var end ? id[..end] : id)}");
}
