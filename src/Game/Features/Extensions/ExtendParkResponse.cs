using Halvorn.Fennic.Features.Animals;
using Halvorn.Fennic.Features.Buildings;
using Halvorn.Fennic.Park.Objects;

namespace Halvorn.Fennic.Features.Extensions;

/// <summary>A new piece of land with what stands on it.</summary>
public sealed class ExtendParkResponse
{
    public int cell_width { get; set; }
    public int cell_height { get; set; }
    public string extension_id { get; set; } = "";
    public List<VOAnimal>? Animals { get; set; }
    public List<VOBuilding> Buildings { get; set; } = [];

    /// <summary>All of it is one package.</summary>
    public List<List<VOParkObject>> GetAllObjectsPackageWise() => [[.. Buildings, .. Animals ?? []]];
}
