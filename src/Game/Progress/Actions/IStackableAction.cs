namespace Halvorn.Fennic.Progress.Actions;

/// <summary>A reward that is shown as one with others of its kind.</summary>
public interface IStackableAction
{
    int Amount { get; set; }

    bool Matches(IStackableAction other);
}
