namespace Halvorn.Core.Lists;

/// <summary>By how many items a list was to move.</summary>
public sealed class ListEventArgs(int amount) : EventArgs
{
    public int Amount => amount;
}
