using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Ui.Kit.Choices;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Fennic.Features.Enclosures.Views;

/// <summary>A type of enclosure in a list to choose from.</summary>
/// <param name="EnclosureType">None for all of them.</param>
public sealed record EnclosureTypeOptionData(EnclosureType? EnclosureType) : OptionData(
    EnclosureType?.GetTranslation() ?? Loca.Get("shop_category_all"), IconUtils.GetIcon(EnclosureType?.GetIcon() ?? "icon_category_all_animals")?.Name);
