using Halvorn.Core.Service;
using Halvorn.Fennic.Features.Needs;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Park.Objects;
using Halvorn.Fennic.Rendering.Cameras;

namespace Halvorn.Fennic.Progress.Actions;

/// <summary>Shows the player who has a need. Nothing else in the park answers until he has opened its panel and left it.</summary>
public class FocusEnclosureWithActiveNeedAction : VOAction
{
    public NeedType NeedType { get; set; }

    public override void Execute(Dictionary<GlobalActionParam, object> globalActionParams)
    {
        var waiting = ServiceLocator.GetService<IInstanceManager>().Current.EntityManager.GetEntitiesOfType(GameEntityTypeZaz.ENCLOSURES)
            .Where(enclosure => enclosure.GetModules<EnclosureNeedModule>().Any(IsDue));
        foreach (var enclosure in waiting) Bus.Publish(new FocusMessage(enclosure.Spatial.CenterCell, this, lockInputAfterwards: true));
    }

    /// <summary>One that the action before has brought about is active only from the next tick on.</summary>
    private bool IsDue(EnclosureNeedModule need) => need.NeedType == NeedType && (need.NeedActive || need.HasNeed && need.Animals.Any());
}
