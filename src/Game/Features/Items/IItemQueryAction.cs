using Halvorn.Fennic.App.Ids;

namespace Halvorn.Fennic.Features.Items;

/// <summary>Lets a window open at a certain product.</summary>
public interface IItemQueryAction
{
    MongoId? SearchId { get; set; }
}
