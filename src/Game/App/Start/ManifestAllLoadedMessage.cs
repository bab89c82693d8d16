using Halvorn.Core.Messages;

namespace Halvorn.Fennic.App.Start;

/// <summary>The resources that come with the game are known.</summary>
public sealed class ManifestAllLoadedMessage(object sender) : MessageBase(sender);
