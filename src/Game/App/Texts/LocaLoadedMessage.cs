using Halvorn.Core.Messages;

namespace Halvorn.Fennic.App.Texts;

/// <summary>All texts are there.</summary>
public sealed class LocaLoadedMessage(object sender) : MessageBase(sender);
