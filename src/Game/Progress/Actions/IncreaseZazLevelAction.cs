using Halvorn.Core.Service;
using Halvorn.Fennic.Progress.ZazLevels;

namespace Halvorn.Fennic.Progress.Actions;

/// <summary>Gives the zoo a rank, whichever it has had.</summary>
public class IncreaseZazLevelAction : VOAction, IChangeZazLevelAction
{
    public int NewZazLevel { get; set; }

    public override void Execute(Dictionary<GlobalActionParam, object> globalActionParams) =>
        ServiceLocator.GetService<IZazLevelManager>().ChangeZazLevel(NewZazLevel);
}
