/*
 * Shows a reward as the product it stands for. A derived class finds the template and does the
 * granting, and name, icon, description, rarity and tooltip are then read from that template. An
 * unknown product is a normal case for IsSupported and PlayExecuteEffect, but the other display
 * methods throw on it.
 */
using System.Numerics;
using Halvorn.Core.Service;
using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Fennic.Features.Crafting;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Guidance.ToolTips;
using Halvorn.Fennic.Rendering.Effects;
using Halvorn.Fennic.Rules.Items;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Fennic.Progress.Actions;

/// <summary>A reward that goes into the warehouse, and is shown as the product that it is.</summary>
public abstract class ProductRewardAction : RewardAction
{
    public override bool IsSupported => FindTemplate() is not null;

    /// <summary>The stack that has taken it last.</summary>
    protected IUserProduct? Stack { get; set; }

    /// <summary>
    /// Looks the product up again on each access. Check IsSupported first, as an unknown product
    /// ends in an exception here.
    /// </summary>
    protected IProductTemplate Template => FindTemplate() ?? throw new KeyNotFoundException($"{GetDebugString()} names no known product.");

    protected static IProductManager Products => ServiceLocator.GetService<IProductManager>();

    public override string GetIconName() => ProductUtils.GetProductImageName(Template);

    public override Sprite? GetSubIcon() =>
        Template.HasExtensionData<ConvertibleProductExtension>() ? IconUtils.GetIcon("puzzle-white-big") : null;

    public override string GetName() => Template.Translation;

    public override string GetDescription() => Template.DescriptionTranslation;

    public override ProductRarity GetRarity() => Template.Rarity;

    public override IToolTipConfig GetToolTipConfig(ActionToolTipTrigger trigger) => new ProductToolTipConfig(Template, trigger);

    public override bool PlayExecuteEffect(Vector2 startPosition)
    {
        // Goes round Template on purpose: an unknown product means nothing to see, not an
        // exception.
        if (FindTemplate() is not { } product) return false;
        EffectsHelper.PlayDropProduct(Bus, product, startPosition, true);
        return true;
    }

    /// <returns>None if the game doesn't know the product.</returns>
    protected abstract IProductTemplate? FindTemplate();

    /// <summary>
    /// A derived class has to set Stack when it executes; until then the id is sent as null.
    /// </summary>
    protected override void AddParams(Dictionary<string, object?> backendParams) => backendParams["user_product_id"] = Stack?.Id;
}
