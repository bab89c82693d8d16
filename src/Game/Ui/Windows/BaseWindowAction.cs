namespace Halvorn.Fennic.Ui.Windows;

/// <summary>What a window is to show: which tab, which item. Each window that asks for something has one of its own.</summary>
public abstract class BaseWindowAction;
