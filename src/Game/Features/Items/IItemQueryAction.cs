using Halvorn.Fennic.App.Ids;
using Halvorn.Fennic.Rendering.Models;

namespace Halvorn.Fennic.Features.Items;

/// <summary>Lets a window open at a certain product.</summary>
public interface IItemQueryAction
{
    MongoId? SearchId { get; set; }
}
