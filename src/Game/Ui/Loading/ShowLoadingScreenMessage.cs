using Halvorn.Core.Messages;
using Halvorn.Fennic.Park.Kinds;

namespace Halvorn.Fennic.Ui.Loading;

/// <summary>The loading screen is to cover the park.</summary>
/// <param name="message">What it says.</param>
/// <param name="sender">Who wants it.</param>
/// <param name="background">What the player sees while he waits.</param>
public sealed class ShowLoadingScreenMessage(
    string message, object sender, LoadingBackground background = LoadingBackground.DefaultScreen) : MessageBase(sender)
{
    public string Message => message;
    public LoadingBackground Background => background;

    /// <summary>Whose park is visited.</summary>
    public string? UserName { get; set; }

    /// <summary>The picture of the park that the player goes to.</summary>
    public static LoadingBackground GetBackgroundByParkTemplate(IParkTemplate template) =>
        (LoadingBackground)(template.Type + 1) is var background && Enum.IsDefined(background)
            ? background
            : throw new ArgumentOutOfRangeException(nameof(template), template.Type, "There is no picture of this park.");
}
