using System.Collections.Concurrent;
using Halvorn.Engine.Animation;
using Halvorn.Engine.Logging;
using Halvorn.Engine.Modelling;
using Halvorn.Engine.Rendering;
using Halvorn.Engine.Scene;
using Halvorn.Engine.Timing;
using Halvorn.Fennic.Rendering.Models.Creatures;
using Halvorn.Fennic.Rendering.Models.Motions;
using Halvorn.Fennic.Rendering.Models.People;

namespace Halvorn.Fennic.Rendering.Models;

/// <summary>All animals and people by their ids. Each is pressed once, when it is first asked for, on another thread.</summary>
public sealed class Figures(MeshStore store)
{
    private const int Triangles = 2800;

    private static readonly Lazy<ModelBook<Creature>> AnimalBook = new(() => new("models/animals"));
    private static readonly Lazy<ModelBook<Person>> PeopleBook = new(() => new("models/people"));
    private static readonly Lazy<ModelBook<Variant>> VariantBook = new(() => new("models/variants"));

    private readonly ConcurrentDictionary<(string Id, Form Form, string? Variant), Task<Mesh>> meshes = [];
    private readonly ConcurrentDictionary<string, Person> people = new(PeopleBook.Value.Models);

    public IReadOnlyDictionary<string, Creature> Animals { get; } = AnimalBook.Value.Models;
    public IReadOnlyDictionary<string, Person> People => people;
    public IReadOnlyDictionary<string, Variant> Variants { get; } = VariantBook.Value.Models;

    /// <summary>Reads the books on other threads, before anybody asks for a figure.</summary>
    public static void ReadAhead()
    {
        Chores.Run(static () => AnimalBook.Value);
        Chores.Run(static () => PeopleBook.Value);
        Chores.Run(static () => VariantBook.Value);
    }

    /// <summary>Somebody who is not in the book. The first one of an id stays.</summary>
    public void Add(string id, Person person) => people.TryAdd(id, person);

    /// <summary>Puts a figure onto an object and lets it live. It appears as soon as it is pressed; an unknown one never does.</summary>
    public Animator Show(SceneObject at, string id, Form form = Form.Male, string? variant = null)
    {
        var (model, animator) = (at.Add<ModelRenderer>(), at.Add(new Animator { Gait = FindRepertoire(id)?.OnLand }));
        if (animator.Gait is null)
        {
            Log.Missing($"There is no figure \"{id}\".");
            return animator;
        }
        Load(id, form, variant).WhenPressed(at.World, mesh => model.Mesh = mesh);
        return animator;
    }

    public Repertoire RepertoireOf(string id) => FindRepertoire(id) ?? throw new ArgumentException($"There is no figure \"{id}\".");

    /// <returns>None if there is no such figure.</returns>
    public Repertoire? FindRepertoire(string id) =>
        Animals.GetValueOrDefault(id)?.Repertoire ?? (People.ContainsKey(id) ? Person.Repertoire : null);

    /// <summary>Presses a figure, so that it is there when it is to be shown.</summary>
    public Task<Mesh> Load(string id, Form form = Form.Male, string? variant = null) =>
        meshes.GetOrAdd((id, form, variant), _ => Chores.Run(() =>
            store.Load(RecipeOf(id, form, variant) ?? throw new ArgumentException($"There is no figure \"{id}\"."), Triangles)));

    /// <summary>A person with empty hands, and fine enough to be seen from close by.</summary>
    public Task<Mesh> LoadForPortrait(string id) => meshes.GetOrAdd(($"portrait_{id}", Form.Male, null), key => Chores.Run(() =>
        store.Load((People[id] with { Holds = Tool.None }).Recipe(key.Id), 3 * Triangles)));

    /// <returns>None if there is no such figure.</returns>
    internal ClayModel? RecipeOf(string id, Form form, string? variant = null)
    {
        if (!Animals.TryGetValue(id, out var animal)) return People.GetValueOrDefault(id)?.Recipe(id);
        animal = animal.In(form);
        return (variant is null ? animal : animal.In(Variants[variant])).Recipe(id);
    }
}
