using Halvorn.Core.Messages;

namespace Halvorn.Core.Application;

/// <summary>The application restarts: whoever holds something of this run lets go of it.</summary>
public sealed class DeInitializeApplicationMessage(object sender) : MessageBase(sender);
