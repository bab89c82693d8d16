using Halvorn.Fennic.App.Ids;

namespace Halvorn.Fennic.Park.Objects;

/// <summary>What is stored of every thing in a park.</summary>
public interface IVOParkObject
{
    int cell_x { get; set; }
    int cell_y { get; set; }
    MongoId Id { get; set; }

    /// <summary>What it was built from.</summary>
    string TemplateId { get; }
}
