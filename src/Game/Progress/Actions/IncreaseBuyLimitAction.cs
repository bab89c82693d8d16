/*
 * Has the warehouse raise the buy limit of one product, and keeps the stack it returns for the
 * report to the server.
 */
using System.ComponentModel;
using Halvorn.Fennic.Debug.Editor;
using Halvorn.Fennic.Features.Items;

namespace Halvorn.Fennic.Progress.Actions;

/// <summary>Lets the player buy more of a product than his level allows.</summary>
public class IncreaseBuyLimitAction : VOAction
{
    private IUserProduct? stack;

    [ExcelField("items", "identifier", canBeNull: false), TypeConverter(typeof(ExcelFieldConverter))]
    public string ProductId { get; set; } = "";

    public int Amount { get; set; }

    public override void Execute(Dictionary<GlobalActionParam, object> globalActionParams) =>
        stack = Warehouse.IncreaseBuyLimit(ProductId, Amount);

    /// <summary>
    /// Reads what Execute has stored, so the id is null until the action has been carried out.
    /// </summary>
    protected override void AddParams(Dictionary<string, object?> backendParams) => backendParams["user_product_id"] = stack?.Id;
}
