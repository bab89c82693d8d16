/*
 * Grants a product that was drawn elsewhere while showing the player just its shop category. Until
 * AddedProduct arrives, the action counts as supported and can be displayed, but Execute throws,
 * as Add needs the drawn product. Icon, name, description and rarity come from this action's own
 * properties and not from the drawn product, so the surprise isn't given away. Execute fills
 * Stack, which ProductChosen and GetAddedProduct expose until Reset clears it.
 */
using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Features.Shop;
using Halvorn.Fennic.Guidance.ToolTips;
using Halvorn.Fennic.Rules.Items;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Progress.Actions;

/// <summary>Puts a surprise into the warehouse, of which only the category is shown.</summary>
public class AddRandomProductOfCategoryAction : DrawnProductAction
{
    public ProductCategory ProductCategory { get; set; }

    public ShopCategory ShopCategory { get; set; }

    public int Amount { get; set; }

    public ProductRarity? Rarity { get; set; }

    [JsonIgnore]
    public bool ProductChosen => Stack is not null;

    /// <summary>Its category can be shown before the server has drawn.</summary>
    public override bool IsSupported => AddedProduct is null || base.IsSupported;

    public override void Execute(Dictionary<GlobalActionParam, object> globalActionParams) => Add(Amount);

    /// <summary>Forgets what it has added, for the next time.</summary>
    public void Reset() => Stack = null;

    public IUserProduct? GetAddedProduct() => Stack;

    public int GetAmount() => Amount;

    /// <summary>
    /// Lower-casing is culture-independent, so the sprite name is the same whatever language the
    /// device is set to.
    /// </summary>
    public override string GetIconName() => $"icon_category_{ShopCategory}".ToLowerInvariant();

    /// <summary>
    /// No small icon, as one could hint at what was drawn.
    /// </summary>
    public override Sprite? GetSubIcon() => null;

    public override string GetAmountText() => $"{Digits(Amount)}x";

    public override string GetName() => ShopCategoryUtil.GetTranslation(ShopCategory);

    public override string GetDescription() =>
        Loca.Get("random_product_by_category_action_text", "amount", Digits(Amount), "category", GetName());

    public override ProductRarity GetRarity() => Rarity ?? ProductRarity.Common;

    public override IToolTipConfig GetToolTipConfig(ActionToolTipTrigger trigger) =>
        new ToolTipConfig(Loca.Get("random_product_by_category_action_title"), GetDescription(), trigger);
}
