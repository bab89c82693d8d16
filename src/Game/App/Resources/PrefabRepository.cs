using System.Text;
using Halvorn.Core.Messages;
using Halvorn.Engine.Layout;

namespace Halvorn.Fennic.App.Resources;

/// <summary>The templates of scene objects that have been loaded, and the names of those that are wanted.</summary>
public sealed class PrefabRepository(IMessageBus messageBus) : PackedDefinitions<Template>(messageBus)
{
    public void RequestPrefab(string p, string resourcePack) => Request(p, resourcePack);

    protected override Template Read(string name, byte[] file)
    {
        try { return Template.Parse(name, Encoding.UTF8.GetString(file)); }
        catch (ContentException error) { throw new FormatException(error.Message, error); }
    }
}
