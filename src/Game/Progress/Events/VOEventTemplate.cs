using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Rules.Modifiers;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Progress.Events;

/// <summary>What all kinds of event have in common.</summary>
[JsonObject(MemberSerialization.OptIn)]
public abstract class VOEventTemplate : IEventTemplate
{
    [JsonProperty("_id")] public MongoId Id { get; set; } = "0";
    [JsonProperty("start_date")] public EpochTime? StartDate { get; set; }
    [JsonProperty("end_date")] public EpochTime? EndDate { get; set; }
    [JsonProperty("remove_date")] public EpochTime? RemoveDate { get; set; }
    [JsonProperty("duration_days")] public int? DurationDays { get; set; }
    [JsonProperty("event_shop_items")] public List<VOEventShopItem>? EventShopItems { get; set; }
    [JsonProperty("type")] public string Type => GetType().Name;

    public bool IsGuildEvent { get; set; }
    public string Name => Loca.Get($"{Id}_name");
    public IEnumerable<VOEventShopItem> ShopItems => EventShopItems ?? [];
    public abstract EventButtonType EventButtonType { get; }

    public abstract Sprite? GetIcon();

    public virtual IEnumerable<Modifier> GetModifiers(bool active) => [];
}
