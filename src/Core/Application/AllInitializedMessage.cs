using Halvorn.Core.Messages;

namespace Halvorn.Core.Application;

/// <summary>All services are ready.</summary>
public sealed class AllInitializedMessage(object sender) : MessageBase(sender);
