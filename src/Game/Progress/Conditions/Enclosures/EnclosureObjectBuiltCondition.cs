using System.ComponentModel;
using Halvorn.Fennic.Debug.Editor;
using Halvorn.Fennic.Features.Enclosures;
using Halvorn.Fennic.Features.Enclosures.Objects;
using Halvorn.Fennic.Features.Shop;
using Halvorn.Fennic.Input.Construction;
using Halvorn.Fennic.Park.Loading;
using Halvorn.Fennic.Park.Objects;
using Halvorn.Fennic.Rules.Statistics;

namespace Halvorn.Fennic.Progress.Conditions.Enclosures;

/// <summary>Counts the troughs, water places, toys and shelters that are placed for the first time.</summary>
public class EnclosureObjectBuiltCondition : BaseBuiltCondition
{
    public EnclosureObjectType? ObjectType { get; set; }

    [ParkTemplateIdField(canBeNull: true), TypeConverter(typeof(ParkTemplateIdConverter))]
    public string? ParkTemplateId { get; set; }

    /// <summary>Whom the task has in mind. A click leads to them first, but others count as well.</summary>
    public EnclosureType? MeantFor { get; set; }

    protected override string IconName => ExpertIcon(ObjectType) ?? "icon_category_enclosure_object";
    protected override string? Region => ParkTemplateId;

    public override string GetTaskText() => Say(Key("task_build_enclosure_object", ObjectType, "text"));

    public override void OnClick() => OpenWarehouseOrShop<VOEnclosureObjectTemplate>(
        ConstructionCategory.EnclosureObject, thing => ObjectType is null || thing.Type == ObjectType,
        ShopCategory.Enclosure, Given(Region) || BaseParkManager.InRehab ? null : CategoryOf(FirstHomeWithout()?.Template.Type));

    protected override string GetFieldName() => Counters.EnclosureObjects($"{ObjectType}", ParkTemplateId);

    /// <summary>Each type of enclosure has its own things: those who live there would get nothing out of others.</summary>
    private EnclosureDataProvider? FirstHomeWithout() =>
        OwnThings(GameEntityTypeZaz.ENCLOSURES).Select(static entity => entity.GetModule<EnclosureDataProvider>()!)
            .OrderByDescending(home => home.Template.Type == MeantFor)
            .FirstOrDefault(home => home.Container.ContainsAnimals
                && !home.Container.GetContainedModules<EnclosureObjectDataProvider>().Any(thing => thing.Template.Type == ObjectType));
}
