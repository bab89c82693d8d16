/*
 * Holds the discounts of an event and gives them to the rules as modifiers. The list is read from
 * JSON, where EventDiscountConverter picks each class.
 */
using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Fennic.Progress.Events.Hud;
using Halvorn.Fennic.Rules.Modifiers;
using Halvorn.Fennic.Ui.Sprites;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Progress.Events.Discounts;

/// <summary>An event that lowers prices.</summary>
public class DiscountEvent : VOEventTemplate
{
    [JsonProperty] public List<IEventDiscount>? Discounts { get; set; }

    public override EventButtonType EventButtonType => EventButtonType.TimedEvent;

    public override Sprite? GetIcon() => IconUtils.GetIcon("icon_currency_premium");

    /// <summary>
    /// A missing list gives an empty sequence, so callers need no null check.
    /// </summary>
    public IEnumerable<T> GetDiscountsOfType<T>() where T : IEventDiscount => Discounts?.OfType<T>() ?? [];

    /// <summary>
    /// Each modifier decides through Holds whether it applies for the given active state.
    /// </summary>
    public override IEnumerable<Modifier> GetModifiers(bool active) => GetDiscountsOfType<IEventDiscount>()
        .Select(static discount => discount.Modifier).Where(discount => discount.Holds(active));
}
