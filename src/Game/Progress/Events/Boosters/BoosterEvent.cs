using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Fennic.Progress.Events.Hud;
using Halvorn.Fennic.Rules.Modifiers;
using Halvorn.Fennic.Ui.Sprites;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Progress.Events.Boosters;

/// <summary>An event for those who collect cards: more dust, cheaper parts, and packs in bundles.</summary>
public class BoosterEvent : VOEventTemplate
{
    /// <summary>What completing parts costs, in percent of the usual.</summary>
    [JsonProperty("completion_discount")] public uint PartCompletionDiscount { get; set; }

    /// <summary>What the mill gives, in percent of the usual.</summary>
    [JsonProperty] public uint DustBonus { get; set; }

    [JsonProperty] public List<VOBoosterEventShopItem> Boosters { get; set; } = [];

    public override EventButtonType EventButtonType => EventButtonType.TimedEvent;

    private BoosterSale Sale => new((int)PartCompletionDiscount, (int)DustBonus);

    public override Sprite? GetIcon() => IconUtils.GetIcon("icon_booster_legendary_small");

    /// <inheritdoc cref="ActiveModifiers.Dust"/>
    public uint GetModifiedDustGain(uint dustGain) => (uint)new ActiveModifiers([Sale]).Dust(dustGain);

    public override IEnumerable<Modifier> GetModifiers(bool active) => [Sale];
}
