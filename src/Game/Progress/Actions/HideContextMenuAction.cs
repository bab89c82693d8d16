using Halvorn.Fennic.Input.ContextMenus;

namespace Halvorn.Fennic.Progress.Actions;

/// <summary>Closes the menu around a thing of the park.</summary>
public class HideContextMenuAction : VOAction
{
    public override void Execute(Dictionary<GlobalActionParam, object> globalActionParams) =>
        Bus.Publish(new HideContextMenuMessage(this));
}
