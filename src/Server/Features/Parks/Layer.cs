namespace Halvorn.Fennic.Server.Features.Parks;

/// <summary>All objects of one kind in one park. Kinds are stored apart, so that watering a flower does not write the animals.</summary>
[Document("Layer")]
internal sealed class Layer<T> where T : ParkObject
{
    public List<T> Objects { get; set; } = [];
}
