using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Features.Warehouse;

/// <summary>A stack in the warehouse has got the mark "new", or lost it.</summary>
public sealed class NewWarehouseItemsMessage(object sender) : MessageBase(sender);
