using System.ComponentModel;
using Halvorn.Fennic.Debug.Editor;
using Halvorn.Fennic.Features.Grounds;
using Halvorn.Fennic.Features.Shop;
using Halvorn.Fennic.Input.Construction;
using Halvorn.Fennic.Rules.Statistics;

namespace Halvorn.Fennic.Progress.Conditions.Parks;

/// <summary>Counts the tiles of path that are laid for the first time, in whichever park.</summary>
public class GroundBuiltCondition : BaseBuiltCondition
{
    /// <summary>It only chooses the icon.</summary>
    [ParkTemplateIdField(canBeNull: true), TypeConverter(typeof(ParkTemplateIdConverter))]
    public string? ParkTemplateId { get; set; }

    protected override string IconName => "icon_category_path";
    protected override string? Region => ParkTemplateId;

    public override string GetTaskText() => Say("task_build_ground_text");

    public override void OnClick() =>
        OpenWarehouseOrShop<VOGroundTemplate>(ConstructionCategory.Ground, static _ => true, ShopCategory.Path);

    protected override string GetFieldName() => Counters.Grounds();
}
