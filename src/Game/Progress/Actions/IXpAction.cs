namespace Halvorn.Fennic.Progress.Actions;

/// <summary>An action that brings experience.</summary>
public interface IXpAction
{
    int Amount { get; set; }
}
