using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Guidance.News;

/// <param name="shouldClose">Without news, the window isn't shown.</param>
public sealed class NewsWindowAction(bool shouldClose) : BaseWindowAction
{
    public bool ShouldClose => shouldClose;
}
