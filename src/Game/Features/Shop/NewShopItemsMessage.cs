using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Features.Shop;

/// <summary>Other items may be marked as new than before.</summary>
public sealed class NewShopItemsMessage(object sender) : MessageBase(sender);
