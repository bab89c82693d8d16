/*
 * Adds baby animals to the warehouse as pieces of the product that belongs to an animal and its
 * variant. FindTemplate gets that product from the construction plan, and Execute stores the
 * resulting stack in Stack. Baby builds the info that marks the pieces as young, for the warehouse
 * as well as for the tooltip.
 */
using System.ComponentModel;
using Halvorn.Core.Service;
using Halvorn.Engine.Canvas.Drawing;
using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.Debug.Editor;
using Halvorn.Fennic.Features.Animals;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Guidance.ToolTips;
using Halvorn.Fennic.Input.Construction;
using Halvorn.Fennic.Rules.Economy;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Fennic.Progress.Actions;

/// <summary>Puts young animals into the warehouse.</summary>
public class AddAnimalBabyAction : ProductRewardAction, IStackableAction
{
    [ExcelField("Tiere", "identifier", canBeNull: false), TypeConverter(typeof(ExcelFieldConverter))]
    public string AnimalId { get; set; } = "";

    public int Amount { get; set; }

    public string? VariantId { get; set; }

    public int Level { get; set; }

    /// <summary>It is ill, and belongs into the Animal Hospital.</summary>
    public bool IsRehab { get; set; }

    /// <inheritdoc cref="AddProductAction.UserProductId"/>
    public MongoId? UserProductId { get; set; }

    public override void Execute(Dictionary<GlobalActionParam, object> globalActionParams) =>
        Stack = Warehouse.AddProduct($"{Template.Id}", Amount, increaseXpCount: true, Baby(IsRehab), UserProductId);

    /// <summary>
    /// Variant, level and illness must agree as well as the animal, because they end up in the
    /// product info; Amount is left out, so 2 and 3 of the same baby match.
    /// </summary>
    public bool Matches(IStackableAction other) => other is AddAnimalBabyAction baby
        && (baby.AnimalId, baby.VariantId, baby.Level, baby.IsRehab) == (AnimalId, VariantId, Level, IsRehab);

    public override Sprite? GetSubIcon() => base.GetSubIcon() ?? IconUtils.GetIcon("icon_card_small_schnuller");

    public override string GetAmountText() => $"{Digits(Amount)}x";

    /// <summary>
    /// The tooltip describes the baby as a healthy one, even when IsRehab is set and Execute adds
    /// it as ill.
    /// </summary>
    public override IToolTipConfig GetToolTipConfig(ActionToolTipTrigger trigger) =>
        new ProductToolTipConfig(Template, trigger) { UserProductInfo = Baby(rehab: false) };

    protected override IProductTemplate? FindTemplate() =>
        ServiceLocator.GetService<IConstructionManager>().GetPlanForObject(AnimalId, VariantId)?.ProductTemplate;

    private AnimalUserProductInfo Baby(bool rehab) => new() { IsBaby = true, IsRehab = rehab, Level = RewardAmounts.LevelOfBaby(Level) };
}
