namespace Halvorn.Fennic.Progress.Conditions;

/// <summary>A condition that is fulfilled by opening a window, which is still open when the actions of its trigger run.</summary>
public interface IWindowCondition;
