/*
 * Builds the table that ties each stored class to its name, its steps and so its version, and
 * brings older documents up to that version. The constructor fills both dictionaries by way of Add
 * and then looks up the classes that must be there, so that a missing declaration shows before any
 * document is asked for. BringUpToDate needs the finished table and works on the raw JSON, before
 * documents are read as their classes.
 */
using System.Reflection;
using System.Text.Json.Nodes;
using Halvorn.Fennic.Server.Json;

namespace Halvorn.Fennic.Server.Storage;

/// <summary>All kinds of documents. A class without a name, two of one name, or a gap in the steps of one end the start.</summary>
internal sealed class DocumentKinds
{
    private readonly Dictionary<Type, DocumentKind> byType = [];
    private readonly Dictionary<string, DocumentKind> byName = [];

    /// <param name="used">Classes that are asked for, and so must be declared.</param>
    public DocumentKinds(IReadOnlyCollection<Type> types, IEnumerable<Type>? used = null)
    {
        // A lookup gives an empty sequence for a key that it lacks, so there need be no generic
        // class among them.
        var declared = types.Where(type => type.IsDefined(typeof(DocumentAttribute))).ToLookup(type => type.IsGenericTypeDefinition);
        foreach (var type in declared[false])
        {
            var holder = HolderOf(type);
            var declaration = DeclarationOf(type);
            // With a holder, only the closed generic type is registered, not the held class
            // itself. Steps and OthersMayWrite come from the held class.
            Add(new DocumentKind(
                holder?.MakeGenericType(type) ?? type,
                holder is null ? declaration.Name : $"{DeclarationOf(holder).Name} of {declaration.Name}",
                declaration.OthersMayWrite, StepsOf(type)));
        }
        // This starts from all types, not just the declared ones: a class that fits a holder but
        // has no attribute fails in the indexer.
        var held = types.Where(type => !type.IsAbstract).Select(type => HolderOf(type)?.MakeGenericType(type)).OfType<Type>();
        foreach (var type in held.Concat(used ?? [])) _ = this[type];

        Type? HolderOf(Type type) => declared[true].FirstOrDefault(generic =>
            generic.GetGenericArguments().Single().GetGenericParameterConstraints().All(type.IsAssignableTo));
    }

    public DocumentKind this[Type type] => byType.GetValueOrDefault(type)
        ?? throw new InvalidOperationException($"{type} can't be stored: it lacks [Document(\"...\")].");

    public DocumentKind? Find(string name) => byName.GetValueOrDefault(name);

    /// <summary>Takes every stored document through the steps that it has not seen yet: all of them, or none.</summary>
    /// <exception cref="InvalidDataException">A later version of the game has written the file.</exception>
    public void BringUpToDate(Database database)
    {
        var stored = database.ReadVersions();
        // A kind without a row counts as version 1. Later versions than the code's pass this
        // filter too, and are refused below.
        var outdated = byName.Values.Select(kind => (Kind: kind, Version: stored.GetValueOrDefault(kind.Name, 1)))
            .Where(found => found.Version != found.Kind.Version).ToList();
        if (outdated.Count == 0) return;
        database.Commit(() =>
        {
            foreach (var (kind, version) in outdated)
            {
                if (version > kind.Version) throw new InvalidDataException($"A later version of the game has stored {kind.Name}.");
                foreach (var (key, body) in database.ReadAll(kind.Name))
                {
                    var document = JsonNode.Parse(body)!.AsObject();
                    // Step 0 leads to version 2. With two steps, a document of version 2 skips one
                    // and takes only the second, to version 3.
                    foreach (var step in kind.Steps.Skip(version - 1)) step(document);
                    database.Write(key, Wire.Write(document));
                }
                // Written even if the kind has no documents yet; otherwise those stored later
                // would count as version 1 and go through the steps again.
                database.WriteVersion(kind.Name, kind.Version);
            }
        });
    }

    private void Add(DocumentKind kind)
    {
        if (!byName.TryAdd(kind.Name, kind))
            throw new InvalidOperationException($"{byName[kind.Name].Type} and {kind.Type} are both stored as \"{kind.Name}\".");
        byType.Add(kind.Type, kind);
    }

    private static DocumentAttribute DeclarationOf(Type type) => type.GetCustomAttribute<DocumentAttribute>()!;

    private static List<Action<JsonObject>> StepsOf(Type type)
    {
        var steps = (from method in type.GetMethods(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic)
                     let step = method.GetCustomAttribute<StepToVersionAttribute>()
                     where step is not null
                     orderby step.Version
                     select (step.Version, Take: method.CreateDelegate<Action<JsonObject>>())).ToList();
        // Versions 2, 3 pass; 2, 4 or 2, 2 don't. No steps at all pass as well and mean version 1.
        if (!steps.Select(step => step.Version).SequenceEqual(Enumerable.Range(2, steps.Count)))
            throw new InvalidOperationException($"The steps of {type} must lead to the versions 2, 3 and so on, one to each.");
        return [.. steps.Select(step => step.Take)];
    }
}
