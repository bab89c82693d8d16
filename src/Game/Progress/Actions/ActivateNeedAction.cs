/*
 * Starts a need of one type in enclosures of the player's own park whose first animal has the
 * given template. Execute queries the enclosures' need modules and sets the need on those that
 * match, stamped with the current time.
 */
using System.ComponentModel;
using Halvorn.Core.Service;
using Halvorn.Fennic.App.Timing;
using Halvorn.Fennic.Debug.Editor;
using Halvorn.Fennic.Features.Needs;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Park.Objects;

namespace Halvorn.Fennic.Progress.Actions;

/// <summary>Lets the animals of a species have a need now, so that the player can learn to meet it.</summary>
public class ActivateNeedAction : VOAction
{
    public NeedType NeedType { get; set; }

    [ExcelField("Tiere", "identifier", canBeNull: false), TypeConverter(typeof(ExcelFieldConverter))]
    public string AnimalId { get; set; } = "";

    public override void Execute(Dictionary<GlobalActionParam, object> globalActionParams)
    {
        var needs =
            from enclosure in ServiceLocator.GetService<IInstanceManager>().Own.EntityManager.GetEntitiesOfType(GameEntityTypeZaz.ENCLOSURES)
            from need in enclosure.GetModules<EnclosureNeedModule>()
            where need.NeedType == NeedType && !need.HasNeed && need.Animals.FirstOrDefault()?.Data.TemplateId == AnimalId
            select need;
        // The query is lazy, so HasNeed is read just before each SetNeed; a need already present
        // keeps its state, and an enclosure without animals never matches.
        foreach (var need in needs) need.SetNeed(EpochTime.NOW());
    }
}
