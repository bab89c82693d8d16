using System.Text.Json;
using Newtonsoft.Json.Serialization;

namespace Halvorn.Fennic.App.Json;

/// <summary>How classes are written and read: the key of a member is its name in snake_case, as on the server.</summary>
internal sealed class ClientContracts : DefaultContractResolver
{
    public ClientContracts() => NamingStrategy = new SnakeCase();

    /// <summary>
    /// Doesn't search the framework's own lists for methods that want to hear when they are read: there are none, and each kind of list would
    /// keep a description of all its methods.
    /// </summary>
    protected override JsonArrayContract CreateArrayContract(Type type)
    {
        if (type.Assembly != typeof(object).Assembly) return base.CreateArrayContract(type);
        var contract = new JsonArrayContract(type);
        if (contract.CreatedType.GetConstructor([]) is not null) contract.DefaultCreator = () => Activator.CreateInstance(contract.CreatedType)!;
        return contract;
    }

    private sealed class SnakeCase : NamingStrategy
    {
        protected override string ResolvePropertyName(string name) => JsonNamingPolicy.SnakeCaseLower.ConvertName(name);
    }
}
