using Halvorn.Fennic.Ui.Kit.Lists;
using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Tests.Play.Ui;

/// <summary>A window that leaves the park to the player.</summary>
public sealed class SampleBar : BaseWindow
{
    public SwipeListConfig Things = null!;
}
