namespace Halvorn.Core.Entities.Modules;

/// <summary>Tells what its entity is: the template it was built from and its kind.</summary>
public interface ITemplateNameProviderModule
{
    string TemplateName { get; }
    GameEntityType GameEntityType { get; }
}
