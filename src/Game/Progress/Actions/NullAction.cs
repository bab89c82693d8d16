/*
 * Stands for the type "none", for which IActionConverter creates it.
 */
namespace Halvorn.Fennic.Progress.Actions;

/// <summary>Does nothing.</summary>
public sealed class NullAction : VOAction
{
    public override void Execute(Dictionary<GlobalActionParam, object> globalActionParams) { }
}
