using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Progress.Events.CurrencyOffers;
using Halvorn.Fennic.Progress.Events.Hud;
using Halvorn.Fennic.Rules.Events;
using Halvorn.Fennic.Rules.Modifiers;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Progress.Events;

/// <summary>
/// What all kinds of event have in common. A new kind is a class derived from this one, whose name the server calls it by, a wizard that
/// the <see cref="EventManager"/> lists, and a window.
/// </summary>
[JsonObject(MemberSerialization.OptIn)]
public abstract class VOEventTemplate : IEventTemplate
{
    [JsonProperty("_id")] public MongoId Id { get; set; } = "0";
    [JsonProperty] public EpochTime? StartDate { get; set; }
    [JsonProperty] public EpochTime? EndDate { get; set; }
    [JsonProperty] public EpochTime? RemoveDate { get; set; }
    [JsonProperty] public int? DurationDays { get; set; }
    [JsonProperty] public List<VOEventShopItem>? EventShopItems { get; set; }
    [JsonProperty] public string Type => GetType().Name;

    public bool IsGuildEvent { get; set; }
    public string Name => Loca.Get($"{Id}_name");
    public IEnumerable<VOEventShopItem> ShopItems => EventShopItems ?? [];
    public abstract EventButtonType EventButtonType { get; }

    /// <summary>None for one that has no date, or only some.</summary>
    public EventDates? Dates => StartDate is { } start && EndDate is { } end && RemoveDate is { } remove
        ? new(start.ToLong(), end.ToLong(), remove.ToLong()) : null;

    public abstract Sprite? GetIcon();

    public virtual IEnumerable<Modifier> GetModifiers(bool active) => [];

    /// <summary>The same event in another year.</summary>
    public VOEventTemplate At(EpochTime? start, EpochTime? end, EpochTime? remove)
    {
        var other = (VOEventTemplate)MemberwiseClone();
        (other.StartDate, other.EndDate, other.RemoveDate) = (start, end, remove);
        return other;
    }
}
