/*
 * Creates XML documents, reads them from text, and converts them to and from a packed string.
 * PackBase64 and UnpackBase64 mirror each other: 5 bytes of properties and 8 of length precede the
 * compressed data, so a change to one needs the same in the other.
 */
using System.Text;
using System.Xml;
using SharpCompress.Compressors.LZMA;

namespace Halvorn.Core.Resources;

/// <summary>Keeps trees as XML. Packed, a tree is Base64 of the LZMA "alone" format: properties, length, data, no end mark.</summary>
public sealed class XmlGraphSerializerFactory : IGraphSerializerFactory
{
    private const int PropertiesLength = 5;

    public IGraphSerializer CreateSerializer(string rootName)
    {
        var document = new XmlDocument();
        return new XmlHelper((XmlElement)document.AppendChild(document.CreateElement(rootName))!);
    }

    public IGraphSerializer CreateSerializer(string rootName, string data)
    {
        var document = new XmlDocument();
        document.LoadXml(data);
        // A root of another name gives null here, on which XmlHelper throws.
        return new XmlHelper(document[rootName]!);
    }

    public string PackBase64(IGraphSerializer node)
    {
        byte[] text = [.. Encoding.UTF8.Preamble, .. Encoding.UTF8.GetBytes(node.GetAsString("\r\n"))];
        var packed = new MemoryStream();
        using (var encoder = LzmaStream.Create(new LzmaEncoderProperties(eos: false, dictionary: 1 << 22, numFastBytes: 32), false, packed))
        using (var header = new BinaryWriter(packed, Encoding.UTF8, leaveOpen: true))
        {
            header.Write(encoder.Properties);
            // Without an end mark the decoder relies on this length. It counts unpacked bytes,
            // preamble included: 1000 bytes of XML give 1003.
            header.Write((long)text.Length);
            encoder.Write(text);
        }
        // The encoder writes its last data when disposed, so the result is taken only after that.
        return Convert.ToBase64String(packed.ToArray());
    }

    public IGraphSerializer UnpackBase64(string data, string rootName)
    {
        using var packed = new MemoryStream(Convert.FromBase64String(data));
        using var header = new BinaryReader(packed);
        var properties = header.ReadBytes(PropertiesLength);
        var length = header.ReadInt64();
        // The header reads have moved packed to byte 13; the rest is compressed data. StreamReader
        // drops the preamble before the XML is parsed.
        using var text = new StreamReader(LzmaStream.Create(properties, packed, packed.Length - packed.Position, length, leaveOpen: true));
        return CreateSerializer(rootName, text.ReadToEnd());
    }
}
