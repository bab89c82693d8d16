using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Input;

/// <summary>The player moves the camera for the first time in this run.</summary>
public sealed class FirstTimeScrollingMessage(object sender) : MessageBase(sender);
