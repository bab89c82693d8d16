/*
 * Defines the closed set of building kinds, each a single object with the text that stands for it
 * in data. The private constructor keeps other code from adding kinds, JSON goes through
 * NamedKindConverter, and text becomes a kind through Parse. BuildingTypesConverter finds the
 * public static properties by reflection, so a property added here also turns up in the editor's
 * list.
 */
using System.ComponentModel;
using Halvorn.Fennic.Park.Objects;
using Newtonsoft.Json;

namespace Halvorn.Fennic.Features.Buildings;

/// <summary>What a building is for.</summary>
[JsonConverter(typeof(NamedKindConverter<BuildingType>)), TypeConverter(typeof(BuildingTypesConverter))]
public sealed class BuildingType : NamedKind<BuildingType>
{
    private BuildingType(string name) : base(name) { }

    public static BuildingType EMPLOYEE { get; } = new("employee");
    public static BuildingType BREEDING { get; } = new("breeding");
    public static BuildingType TRANSPORT { get; } = new("transport");
    public static BuildingType STORE { get; } = new("store");
    /// <summary>
    /// The editor's list offers the property's name, TICKET_OFFICE, while the kind itself is made
    /// with ticket_office.
    /// </summary>
    public static BuildingType TICKET_OFFICE { get; } = new("ticket_office");
    public static BuildingType WASTE_BIN { get; } = new("waste_bin");
    public static BuildingType GUILD { get; } = new("guild");
    public static BuildingType TREASURE_CHEST { get; } = new("treasure_chest");
    public static BuildingType INFORMATION { get; } = new("information");
    public static BuildingType TERRA { get; } = new("terra");
    public static BuildingType AQUA { get; } = new("aqua");
    public static BuildingType OCEAN { get; } = new("ocean");
    public static BuildingType NPC { get; } = new("npc");
    public static BuildingType NOCTA { get; } = new("nocta");
    public static BuildingType REHAB { get; } = new("rehab");

    public static explicit operator BuildingType(string name) => Parse(name);
}
