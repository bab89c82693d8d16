using Halvorn.Fennic.Ui.Windows;

namespace Halvorn.Fennic.Guidance.News;

/// <param name="shouldClose">Without news, the window isn't shown.</param>
/// <param name="comesBack">It tells the rest of what it has told before one of its lines led to another window.</param>
/// <param name="ofPark">That was after a journey, when it tells only of the park.</param>
public sealed class NewsWindowAction(bool shouldClose, bool comesBack = false, bool ofPark = false) : BaseWindowAction
{
    public bool ShouldClose => shouldClose;
    public bool ComesBack => comesBack;
    public bool OfPark => ofPark;
}
