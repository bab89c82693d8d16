using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Features.Extensions;

/// <summary>Other land is on offer than before.</summary>
public sealed class AvailableExtensionsChangedMessage(object sender) : MessageBase(sender);
