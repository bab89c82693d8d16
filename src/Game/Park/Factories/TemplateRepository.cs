/*
 * Holds templates both in their given order and by id, the two filled and cleared together.
 */
using Halvorn.Fennic.Park.Objects;

namespace Halvorn.Fennic.Park.Factories;

/// <summary>The sorts of one kind of things. They are taken over once in a run.</summary>
public sealed class TemplateRepository<T> where T : VOParkObjectTemplate
{
    private readonly List<T> templates = [];
    private readonly Dictionary<string, T> byId = [];

    public T? GetTemplate(string id) => byId.GetValueOrDefault(id);

    public IReadOnlyList<T> GetTemplates() => templates;

    public void SetTemplates(IEnumerable<T> templates)
    {
        // Only a filled repository refuses; after an empty set or ClearTemplates the next call is
        // taken.
        if (this.templates.Count > 0) return;
        foreach (var template in templates)
        {
            this.templates.Add(template);
            // With two templates of one id the first is found by id, though the list has both.
            byId.TryAdd(template.Id.ToString(), template);
        }
    }

    public void ClearTemplates()
    {
        templates.Clear();
        byId.Clear();
    }
}
