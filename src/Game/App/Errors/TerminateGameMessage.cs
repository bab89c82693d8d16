using Halvorn.Core.Messages;
using Halvorn.Core.WebServices;

namespace Halvorn.Fennic.App.Errors;

/// <summary>The run is to end and the game to start afresh.</summary>
public sealed class TerminateGameMessage(object sender, TerminateError errorType, WebError? error, bool showPopup) : MessageBase(sender)
{
    public TerminateGameMessage(object sender, TerminateError errorType, bool showPopup) : this(sender, errorType, null, showPopup) { }

    public TerminateError ErrorType => errorType;

    /// <summary>What the server said, if it was the reason.</summary>
    public WebError? Error => error;

    /// <summary>The player is told and restarts the game himself.</summary>
    public bool ShowPopup => showPopup;
}
