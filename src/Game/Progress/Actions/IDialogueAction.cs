namespace Halvorn.Fennic.Progress.Actions;

/// <summary>An action that plays a dialogue.</summary>
public interface IDialogueAction
{
    string dialogue_id { get; }
}
