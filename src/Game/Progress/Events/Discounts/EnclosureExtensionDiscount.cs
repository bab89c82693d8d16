/*
 * Lowers the price of enlarging enclosures, of one type or, when EnclosureType is null, of all.
 */
using Halvorn.Fennic.Features.Enclosures;
using Halvorn.Fennic.Rules.Modifiers;
using Halvorn.Fennic.Ui.Sprites;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Progress.Events.Discounts;

/// <summary>On making enclosures larger, those of one type or all.</summary>
public sealed class EnclosureExtensionDiscount : VOEventDiscount
{
    [JsonProperty] public EnclosureType? EnclosureType { get; set; }

    protected override DiscountKind Kind => DiscountKind.EnclosureExtension;
    protected override string? Subject => EnclosureType?.GetKey();
    protected override string IconName => Icons.EXTEND_ENCLOSURE;

    /// <summary>
    /// The text key uses the type's own string form, whereas the modifier's Subject uses GetKey, so
    /// the two may differ.
    /// </summary>
    public override string GetDescription() => EnclosureType is { } type
        ? Say($"enclosure_{type}_extension_discount_description") : Say("enclosure_extension_discount_description");

    /// <summary>
    /// A click on this row leads nowhere.
    /// </summary>
    public override void HandleClickAction() { }
}
