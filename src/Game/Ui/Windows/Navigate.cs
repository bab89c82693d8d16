using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Ui.Windows;

/// <summary>
/// Opens or closes a window, named by its class.
/// <code>Bus.Publish(new Navigate(this, typeof(ShopWindow), windowAction: new ShopWindowAction(ShopCategory.Animal)));</code>
/// </summary>
/// <param name="sender">Who wants it.</param>
/// <param name="screenType">The window's own class, and no base of it.</param>
/// <param name="action">Whether it opens or closes.</param>
/// <param name="mode">What is seen beside it.</param>
/// <param name="windowAction">What the window is to show.</param>
public sealed class Navigate(
    object sender, Type screenType, NavigateAction action = NavigateAction.Show, WindowMode mode = WindowMode.ShowOverlay,
    BaseWindowAction? windowAction = null) : MessageBase(sender)
{
    public Type ScreenType => screenType;
    public NavigateAction Action { get; set; } = action;
    public WindowMode Mode => mode;
    public BaseWindowAction? WindowAction => windowAction;

    /// <summary>The advisor's hints stay in sight.</summary>
    public bool ShowAdvisor { get; init; } = true;

    /// <summary>It grows into sight; otherwise it is there at once.</summary>
    public bool Animate { get; init; } = true;

    /// <summary>A context menu in the park closes.</summary>
    public bool HideContextMenu { get; init; } = true;

    /// <summary>Played as long as the window is open.</summary>
    public string? Music { get; init; }

    /// <summary>The window, once it is shown.</summary>
    public BaseWindow? WindowInstance { get; internal set; }

    /// <summary>It has waited for its turn already.</summary>
    internal bool HasTurn { get; set; }
}
