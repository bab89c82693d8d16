/*
 * Takes the server's answer about what can stand in a park, split into one list for each kind of
 * thing. Newtonsoft fills the properties while it deserializes; there is no logic here. Each list
 * begins empty, so a kind that the JSON leaves out reads as an empty list and not as null. The
 * properties carry no explicit JSON names, so renaming one changes which part of the answer it is
 * filled from.
 */
using Halvorn.Fennic.Features.Animals;
using Halvorn.Fennic.Features.Buildings;
using Halvorn.Fennic.Features.Debris;
using Halvorn.Fennic.Features.Decorations;
using Halvorn.Fennic.Features.Employees;
using Halvorn.Fennic.Features.Enclosures;
using Halvorn.Fennic.Features.Enclosures.Decorations;
using Halvorn.Fennic.Features.Enclosures.Grounds;
using Halvorn.Fennic.Features.Enclosures.Objects;
using Halvorn.Fennic.Features.Grounds;
using Halvorn.Fennic.Park.Objects;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Park.Factories;

/// <summary>All sorts of things that can stand in parks.</summary>
public sealed class GetGamePrototypesResponse
{
    /// <summary>
    /// The converter is told its element type by hand, as an attribute can't take it from the
    /// property; it has to be the same as the list's.
    /// </summary>
    [JsonConverter(typeof(ForgivingListConverter<VOAnimalTemplate>))]
    public List<VOAnimalTemplate> Animals { get; set; } = [];

    [JsonConverter(typeof(ForgivingListConverter<VOBuildingTemplate>))]
    public List<VOBuildingTemplate> Buildings { get; set; } = [];

    [JsonConverter(typeof(ForgivingListConverter<VOEnclosureTemplate>))]
    public List<VOEnclosureTemplate> Enclosures { get; set; } = [];

    [JsonConverter(typeof(ForgivingListConverter<VODecorationTemplate>))]
    public List<VODecorationTemplate> Decorations { get; set; } = [];

    [JsonConverter(typeof(ForgivingListConverter<VOEnclosureObjectTemplate>))]
    public List<VOEnclosureObjectTemplate> EnclosureObjects { get; set; } = [];

    [JsonConverter(typeof(ForgivingListConverter<VOEnclosureDecoTemplate>))]
    public List<VOEnclosureDecoTemplate> EnclosureDecos { get; set; } = [];

    [JsonConverter(typeof(ForgivingListConverter<VOEnclosureGroundTemplate>))]
    public List<VOEnclosureGroundTemplate> EnclosureGrounds { get; set; } = [];

    [JsonConverter(typeof(ForgivingListConverter<VOGroundTemplate>))]
    public List<VOGroundTemplate> Grounds { get; set; } = [];

    [JsonConverter(typeof(ForgivingListConverter<VOEmployeeTemplate>))]
    public List<VOEmployeeTemplate> Employees { get; set; } = [];

    [JsonConverter(typeof(ForgivingListConverter<VODebrisTemplate>))]
    public List<VODebrisTemplate> Debris { get; set; } = [];
}
