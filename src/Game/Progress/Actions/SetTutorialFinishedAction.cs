/*
 * Marks the tutorial as finished on the user, reports it to two tracking services and then
 * announces it on the bus.
 */
using Halvorn.Core.Service;
using Halvorn.Fennic.App.Users;
using Halvorn.Fennic.Integrations.Analytics;
using Halvorn.Fennic.Integrations.Attribution;
using PublisherServices = Marvet.Services.Core.ServiceManager;

namespace Halvorn.Fennic.Progress.Actions;

/// <summary>Notes that the player has learnt the first steps.</summary>
public class SetTutorialFinishedAction : VOAction
{
    public override void Execute(Dictionary<GlobalActionParam, object> globalActionParams)
    {
        // Set before the message goes out, so that its receivers already find the user marked.
        ServiceLocator.GetService<IUserManager>().User.TutorialFinished = true;
        PublisherServices.GetService<AdjustService>().SendTutorialCompleted();
        FirebaseTrackingManager.LogTutorialFinished();
        Bus.Publish(new TutorialFinishedMessage(this));
    }
}
