using System.ComponentModel;
using Halvorn.Fennic.Debug.Editor;
using Halvorn.Fennic.Features.Animals;
using Halvorn.Fennic.Features.Enclosures;
using Halvorn.Fennic.Features.Needs;

namespace Halvorn.Fennic.Progress.Conditions.Care;

/// <summary>Counts how often a need of an enclosure begins, or how often it ends.</summary>
public class EnclosureNeedChangedCondition : MessageCountCondition<EnclosureNeedChangedMessage>
{
    public NeedType NeedType { get; set; }

    public bool Active { get; set; }

    /// <summary>Only where this species lives.</summary>
    [ExcelField("Tiere", "identifier", canBeNull: true), TypeConverter(typeof(ExcelFieldConverter))]
    public string? AnimalId { get; set; }

    protected override bool Counts(EnclosureNeedChangedMessage message) => message.NeedType == NeedType && message.NeedActive == Active
        && (!Given(AnimalId) || message.Enclosure.Owner.GetModule<EnclosureContainerModule>()?.GetContainedModules<AnimalDataProvider>()
            .Any(animal => animal.TemplateName == AnimalId) == true);
}
