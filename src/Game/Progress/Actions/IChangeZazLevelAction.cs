namespace Halvorn.Fennic.Progress.Actions;

/// <summary>An action that sets the level of the zoo.</summary>
public interface IChangeZazLevelAction
{
    int NewZazLevel { get; set; }
}
