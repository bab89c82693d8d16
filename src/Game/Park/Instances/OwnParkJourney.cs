using System.Collections;
using Halvorn.Core.Messages;
using Halvorn.Core.Service;
using Halvorn.Engine.Timing;

namespace Halvorn.Fennic.Park.Instances;

/// <summary>Brings the player to another of his parks because there is something to see or to do.</summary>
public static class OwnParkJourney
{
    /// <param name="arrived">Called a moment after he sees the park, unless he has gone somewhere else.</param>
    /// <param name="resetCamera">The camera begins at the entrance.</param>
    public static void Begin(object sender, string parkTemplateId, Action arrived, bool resetCamera = true)
    {
        ServiceLocator.GetService<ICoroutineStarter>().StartCoroutine(Travel());
        ServiceLocator.GetService<IMessageBus>().Publish(
            new SwitchToOwnParkMessage(sender, parkTemplateId: parkTemplateId, resetCamera: resetCamera));

        IEnumerator Travel()
        {
            var instances = ServiceLocator.GetService<IInstanceManager>();
            yield return Wait.RealSeconds(0.1);
            while (instances.Switching) yield return null;
            yield return Wait.RealSeconds(1);
            if (!instances.Switching && instances.IsOwn && $"{instances.Own.ParkManager.ParkTemplate.Id}" == parkTemplateId) arrived();
        }
    }
}
