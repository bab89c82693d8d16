using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Features.Items;

/// <summary>The warehouse holds something else than before.</summary>
public sealed class ProductsChangedMessage(object sender) : MessageBase(sender);
