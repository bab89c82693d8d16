using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Ui.Loading;

/// <summary>The park is there, and the loading screen is to show it.</summary>
public sealed class HideLoadingScreenMessage(object sender, bool forceSkipPlayButton) : MessageBase(sender)
{
    /// <summary>The player isn't asked whether he is ready.</summary>
    public bool ForceSkipPlayButton => forceSkipPlayButton;
}
