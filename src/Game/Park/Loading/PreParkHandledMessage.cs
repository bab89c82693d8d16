using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Park.Loading;

/// <summary>All have heard that the park is loaded. What the others build on is finished now.</summary>
public sealed class PreParkHandledMessage(object sender) : MessageBase(sender);
