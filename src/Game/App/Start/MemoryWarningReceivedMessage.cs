using Halvorn.Core.Messages;

namespace Halvorn.Fennic.App.Start;

/// <summary>A small machine is short of memory.</summary>
public sealed class MemoryWarningReceivedMessage(object sender) : MessageBase(sender);
