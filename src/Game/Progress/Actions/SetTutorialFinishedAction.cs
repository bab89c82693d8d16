using Halvorn.Core.Service;
using Halvorn.Fennic.App.Users;

namespace Halvorn.Fennic.Progress.Actions;

/// <summary>Notes that the player has learnt the first steps.</summary>
public class SetTutorialFinishedAction : VOAction
{
    public override void Execute(Dictionary<GlobalActionParam, object> globalActionParams)
    {
        ServiceLocator.GetService<IUserManager>().User.TutorialFinished = true;
        Bus.Publish(new TutorialFinishedMessage(this));
    }
}
