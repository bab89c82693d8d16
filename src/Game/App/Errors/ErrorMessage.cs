using Halvorn.Core.Messages;

namespace Halvorn.Fennic.App.Errors;

/// <summary>The game has made a mistake that ends the run.</summary>
public sealed class ErrorMessage(object sender, string log) : MessageBase(sender)
{
    public string Log => log;
}
