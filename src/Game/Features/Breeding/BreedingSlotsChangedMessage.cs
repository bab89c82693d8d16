using Halvorn.Core.Messages;

namespace Halvorn.Fennic.Features.Breeding;

/// <summary>Something has changed in a place of the nursery.</summary>
public sealed class BreedingSlotsChangedMessage(object sender) : MessageBase(sender);
