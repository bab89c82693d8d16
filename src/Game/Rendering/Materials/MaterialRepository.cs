using System.Globalization;
using System.Xml;
using System.Xml.Linq;
using Halvorn.Core.Messages;
using Halvorn.Engine.Modelling;
using Halvorn.Engine.Rendering;
using Halvorn.Fennic.App.Resources;

namespace Halvorn.Fennic.Rendering.Materials;

/// <summary>
/// The materials that have been loaded, in which models look otherwise than usual. Each is an XML element whose attributes are properties
/// and dyes: six hexadecimal digits are a colour, anything else is a number.
/// </summary>
public sealed class MaterialRepository(IMessageBus messageBus) : PackedDefinitions<Material>(messageBus)
{
    public void RequestMaterial(string m, string resourcePack) => Request(m, resourcePack);

    protected override Material Read(string name, byte[] file)
    {
        var material = new Material(name);
        foreach (var property in Parse(file).Attributes())
        {
            var (key, value) = (property.Name.LocalName, property.Value);
            if (value.Length == 6 && int.TryParse(value, NumberStyles.HexNumber, CultureInfo.InvariantCulture, out var colour))
                material.Set(key, (Paint)colour);
            else material.Set(key, float.Parse(value, CultureInfo.InvariantCulture));
        }
        return material;
    }

    private static XElement Parse(byte[] file)
    {
        try { return XElement.Load(new MemoryStream(file)); }
        catch (XmlException error) { throw new FormatException(error.Message, error); }
    }
}
