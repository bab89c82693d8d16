/*
 * Gives each kind of park thing one shared object that carries its word, made when the class is
 * initialised. Other code passes these objects on to say which entities it wants, as the
 * simulation does with ENCLOSURES.
 */
using Halvorn.Core.Entities;

namespace Halvorn.Fennic.Park.Objects;

/// <summary>The kinds of things in a park.</summary>
public sealed class GameEntityTypeZaz : GameEntityType
{
    /// <summary>
    /// Private, so that no kind can be made outside this class; a further one needs a property
    /// below.
    /// </summary>
    private GameEntityTypeZaz(string type) : base(type) { }

    public static GameEntityTypeZaz UNKNOWN { get; } = new("unknown");
    public static GameEntityTypeZaz ANIMALS { get; } = new("animals");
    public static GameEntityTypeZaz BUILDINGS { get; } = new("buildings");
    public static GameEntityTypeZaz DECORATIONS { get; } = new("decorations");
    public static GameEntityTypeZaz ENCLOSURES { get; } = new("enclosures");
    public static GameEntityTypeZaz ENCLOSURE_OBJECTS { get; } = new("enclosure_objects");
    public static GameEntityTypeZaz ENCLOSURE_DECO { get; } = new("enclosure_deco");
    public static GameEntityTypeZaz GROUNDS { get; } = new("grounds");
    public static GameEntityTypeZaz EMPLOYEES { get; } = new("employees");
    public static GameEntityTypeZaz NPC { get; } = new("npc");
    public static GameEntityTypeZaz WASTE { get; } = new("waste");
    public static GameEntityTypeZaz DEBRIS { get; } = new("debris");
}
