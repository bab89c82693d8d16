using System.ComponentModel;
using Halvorn.Fennic.Debug.Editor;
using Halvorn.Fennic.Features.TreasureChests;

namespace Halvorn.Fennic.Progress.Actions;

/// <summary>Puts one piece of what a card pack can hold into the warehouse.</summary>
public class AddRandomBoosterProductAction : DrawnProductAction
{
    [ExcelField("booster", "identifier", canBeNull: false), TypeConverter(typeof(ExcelFieldConverter))]
    public string BoosterTemplateId { get; set; } = "";

    public List<VOTreasureItemRarity> Rarities { get; set; } = [];

    /// <summary>All products of the pack are equally likely.</summary>
    public bool IgnoreRarities { get; set; }

    public override void Execute(Dictionary<GlobalActionParam, object> globalActionParams) => Add(1);

    public override string GetAmountText() => "1x";

    protected override void AddParams(Dictionary<string, object?> backendParams)
    {
        base.AddParams(backendParams);
        backendParams["booster_template_id"] = BoosterTemplateId;
    }
}
