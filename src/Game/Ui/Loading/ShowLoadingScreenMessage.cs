using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Ui.Loading;

/// <summary>The loading screen is to cover the park.</summary>
public sealed class ShowLoadingScreenMessage(
    string message, object sender, LoadingBackground background = LoadingBackground.DefaultScreen) : MessageBase(sender)
{
    public string Message => message;
    public LoadingBackground Background => background;
    public string? UserName { get; set; }
}
