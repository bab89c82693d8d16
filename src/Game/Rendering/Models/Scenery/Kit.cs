using System.Numerics;
using Halvorn.Engine.Modelling;

namespace Halvorn.Fennic.Rendering.Models.Scenery;

/// <summary>
/// What a thing consists of: a model for what is always seen, one for each part that depends on the state of the thing or has markings of its
/// own, and lamps.
/// </summary>
public sealed class Kit
{
    private readonly string name;
    private readonly Thing thing;
    private readonly List<(Condition Shown, ClayModel Model)> models = [];
    private readonly List<Vector3> lamps = [];

    internal Kit(string name, Thing thing)
    {
        (this.name, this.thing) = (name, thing);
        For(Condition.Always, null);
    }

    /// <summary>First the one that is always seen.</summary>
    public IReadOnlyList<(Condition Shown, ClayModel Model)> Models => models;

    /// <summary>Where light falls onto the surroundings.</summary>
    public IReadOnlyList<Vector3> Lamps => lamps;

    /// <summary>The model of what is seen under a condition.</summary>
    /// <param name="markings">Without them, those of the thing.</param>
    internal ClayModel For(Condition shown, Markings? markings)
    {
        var marks = markings ?? new Markings(thing.Pattern, thing.Marks, thing.Repeats);
        var known = models.Find(part => part.Shown == shown && part.Model.Markings == marks).Model;
        if (known is not null) return known;
        var model = new ClayModel(shown == Condition.Always ? name : $"{name} {shown}")
        {
            Markings = marks, Blend = thing.Blend, Sway = thing.Sway, Airy = thing.Airy,
        };
        models.Add((shown, model));
        return model;
    }

    internal void AddLamp(Vector3 at) => lamps.Add(at);

    /// <summary>About how many triangles a model is to have. Those for clay are shared out by how much of it there is.</summary>
    internal int Triangles(ClayModel model)
    {
        var (own, all) = (model.Limbs.Sum(limb => limb.Area), models.Sum(part => part.Model.Limbs.Sum(limb => limb.Area)));
        return model.Parts.Sum(part => part.Solid.Surface().Triangles.Count / 3) + (own > 0 ? (int)(thing.Clay * own / all) : 0);
    }
}
