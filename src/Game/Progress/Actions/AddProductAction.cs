/*
 * Adds an amount of one product to the warehouse and keeps the resulting stack in Stack. ProductId
 * drives everything here: FindTemplate looks up the template by it, Matches compares it, and
 * AddParams sends it. If a reply has named a stack in UserProductId, the warehouse is given that
 * id too.
 */
using System.ComponentModel;
using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.App.Texts;
using Halvorn.Fennic.Debug.Editor;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Guidance.ToolTips;
using Halvorn.Fennic.Rules.Parks;

namespace Halvorn.Fennic.Progress.Actions;

/// <summary>Puts some pieces of a product into the warehouse.</summary>
public class AddProductAction : ProductRewardAction, IStackableAction
{
    /// <summary>
    /// The identifier may come from either of two tables, so an ordinary item and a part are both
    /// granted through this action.
    /// </summary>
    [ExcelField("items", "identifier", canBeNull: false)]
    [ExcelField("parts", "identifier", canBeNull: false)]
    [TypeConverter(typeof(ExcelFieldConverter))]
    public string ProductId { get; set; } = "";

    public int Amount { get; set; }

    /// <summary>The stack that has taken them on the server. Only a reply names it.</summary>
    public MongoId? UserProductId { get; set; }

    public override void Execute(Dictionary<GlobalActionParam, object> globalActionParams) =>
        Stack = Warehouse.AddProduct(ProductId, Amount, increaseXpCount: true, userProductId: UserProductId);

    /// <summary>
    /// Amount and UserProductId play no part, so 5 and 10 pieces of the same product match.
    /// </summary>
    public bool Matches(IStackableAction other) => other is AddProductAction product && product.ProductId == ProductId;

    public int GetAmount() => Amount;

    /// <summary>The park that the reward is marked with.</summary>
    public ParkType GetPark() =>
        Template.ParkTypes.FirstOrDefault(static park => park is ParkType.Terra or ParkType.Aqua or ParkType.Nocta, ParkType.Main);

    public override string GetAmountText() => Loca.Get("item_amount", "amount", Digits(Amount));

    /// <summary>
    /// The trigger's override is an empty string by default, which is turned into null here so that
    /// the config can tell "no override" from a real icon.
    /// </summary>
    public override IToolTipConfig GetToolTipConfig(ActionToolTipTrigger trigger) =>
        new ProductToolTipConfig(Template, trigger) { SkinOverride = trigger.SkinOverride is "" ? null : trigger.SkinOverride };

    public override string GetDebugString() => $"{Type}: {Amount}x {ProductId}";

    protected override IProductTemplate? FindTemplate() => Products.FindTemplate(ProductId);

    protected override void AddParams(Dictionary<string, object?> backendParams)
    {
        backendParams["template_product_id"] = ProductId;
        base.AddParams(backendParams);
    }
}
