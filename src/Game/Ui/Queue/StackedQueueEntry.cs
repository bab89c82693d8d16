namespace Halvorn.Fennic.Ui.Queue;

/// <summary>A thing that lies on others and gives the screen back to them.</summary>
internal sealed class StackedQueueEntry(IUIProvider provider, Type uiElementType, Action? openCallback, Action closeCallback)
{
    public IUIProvider Provider => provider;
    public Type UiElementType => uiElementType;
    public Action? OpenCallback => openCallback;
    public Action CloseCallback => closeCallback;
}
