/*
 * Gives the tests three entity types, plus a module that reports a chosen one; each is held in a
 * static field because the base constructor throws for a name that exists.
 */
using Halvorn.Core.Entities;
using Halvorn.Core.Entities.Modules;

namespace Halvorn.Tests.Core.Entities;

internal sealed class Kind : GameEntityType
{
    public static readonly Kind Unknown = new("unknown");
    public static readonly Kind Animals = new("animals");
    public static readonly Kind Buildings = new("buildings");

    public Kind(string type) : base(type) { }

    /// <summary>Makes an entity one of this kind.</summary>
    public sealed class Module(Kind kind) : ITemplateNameProviderModule
    {
        public string TemplateName => "template";
        public GameEntityType GameEntityType => kind;
    }
}
