using Newtonsoft.Json.Serialization;

namespace Halvorn.Fennic.App.Json;

/// <summary>
/// Doesn't search the framework's own lists for methods that want to hear when they are read: there are none, and each kind of list would
/// keep a description of all its methods.
/// </summary>
internal sealed class ListContracts : DefaultContractResolver
{
    protected override JsonArrayContract CreateArrayContract(Type type)
    {
        if (type.Assembly != typeof(object).Assembly) return base.CreateArrayContract(type);
        var contract = new JsonArrayContract(type);
        if (contract.CreatedType.GetConstructor([]) is not null) contract.DefaultCreator = () => Activator.CreateInstance(contract.CreatedType)!;
        return contract;
    }
}
