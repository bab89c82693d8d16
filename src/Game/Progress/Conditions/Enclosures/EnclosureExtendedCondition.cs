/*
 * Follows a statistic of enclosure extensions, for one template or, without EnclosureTemplateId,
 * in general. The same id decides which counter is read, which text is shown and which enclosures
 * a click may lead to. A click first offers a change of park, and looks for an enclosure to focus
 * only if that offer comes to nothing.
 */
using System.ComponentModel;
using Halvorn.Core.Service;
using Halvorn.Fennic.Debug.Editor;
using Halvorn.Fennic.Features.Enclosures;
using Halvorn.Fennic.Features.Enclosures.Extensions;
using Halvorn.Fennic.Input.Construction;
using Halvorn.Fennic.Park.Factories;
using Halvorn.Fennic.Park.Objects;
using Halvorn.Fennic.Rules.Parks;
using Halvorn.Fennic.Rules.Statistics;

namespace Halvorn.Fennic.Progress.Conditions.Enclosures;

/// <summary>Counts the blocks that are added to enclosures.</summary>
public class EnclosureExtendedCondition : StatisticChangedCondition
{
    private const string Enlarge = "icon_enlargen_enclosure";

    [ExcelField("Gehege", "identifier", canBeNull: true), TypeConverter(typeof(ExcelFieldConverter))]
    public string? EnclosureTemplateId { get; set; }

    protected override string StatisticField => Counters.EnclosureExtended(EnclosureTemplateId);
    protected override string IconName => ExpertIcon(Enclosure?.Type) ?? Enlarge;
    protected override string? AdditionalIconName => Given(EnclosureTemplateId) ? Enlarge : null;

    /// <summary>
    /// Goes from the product to its construction plan and from there to the template. A break at
    /// any step gives null, so IconName then has no type to look up.
    /// </summary>
    private VOEnclosureTemplate? Enclosure => ProductOf(EnclosureTemplateId)?.GetExtensionData<IConstructionPlan>() is { } plan
        ? ServiceLocator.GetService<IFactoryManager>().GetTemplateByPlan(plan) as VOEnclosureTemplate : null;

    public override string GetTaskText() => Given(EnclosureTemplateId)
        ? Say("task_extend_enclosure_type_text", "enclosure", NameOf(ProductOf(EnclosureTemplateId))) : Say("task_extend_enclosures");

    /// <summary>Those of the hospital stay as they are.</summary>
    public override void OnClick()
    {
        var product = ProductOf(EnclosureTemplateId);
        // Comparing with false lets a missing product pass: any park outside rehab will then do,
        // while a known product also needs the park's type among its ParkTypes.
        if (OfferJourney(park => park.Type != ParkType.Rehab && product?.ParkTypes.Contains(park.Type) != false)) return;

        var enclosures = OwnThings(GameEntityTypeZaz.ENCLOSURES).Where(entity => entity.GetModule<EnclosureDataProvider>() is
            { UnderConstruction: false } enclosure && (!Given(EnclosureTemplateId) || enclosure.TemplateName == EnclosureTemplateId)).ToList();
        // An enclosure with room to grow is preferred. If none has it, the first match is taken,
        // and without a match Focus receives null.
        Focus(enclosures.Find(EnclosureExtensionInputMode.HasRoom) ?? enclosures.FirstOrDefault());
    }
}
