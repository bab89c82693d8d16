namespace Halvorn.Fennic.Progress.Actions;

/// <summary>Does nothing any more: popups wait for their turn by themselves. Older content may still name it.</summary>
public class TogglePopupVisibilityAction : VOAction
{
    public bool Visible { get; set; }

    public override void Execute(Dictionary<GlobalActionParam, object> globalActionParams) { }
}
