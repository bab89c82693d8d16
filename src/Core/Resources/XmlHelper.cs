/*
 * Gives access to one XML element through the node interface. Wrappers are made anew for each
 * result and hold nothing but the element, so a change through one shows in the others of that
 * element. Identity is therefore a matter of elements, not wrappers, as in Child. XPath queries
 * start at the element, while FindChildNode and GetAsString work on its whole document.
 */
using System.Globalization;
using System.Text;
using System.Xml;

namespace Halvorn.Core.Resources;

/// <summary>An element of an XML document as a node. Several may stand for the same element.</summary>
public sealed class XmlHelper(XmlElement element) : IGraphSerializer
{
    private readonly XmlElement xml = element ?? throw new NullReferenceException("There is no such element.");

    public string Name => xml.LocalName;

    public string Text
    {
        get => xml.InnerText;
        // Replaces all content, child elements included.
        set => xml.InnerText = value;
    }

    public string OuterXml => xml.OuterXml;
    public string InnerXml => xml.InnerXml;

    public bool HasAttribute(string attribute) => xml.HasAttribute(attribute);

    /// <summary>
    /// XmlElement gives an empty string for a missing attribute, hence the test; one that is
    /// present but empty stays empty.
    /// </summary>
    public string GetAttribute(string attribute, string defaultValue) =>
        HasAttribute(attribute) ? xml.GetAttribute(attribute) : defaultValue;

    /// <summary>The attribute as a number, a truth value or a member of an enumeration.</summary>
    public T GetAttribute<T>(string attribute, T defaultValue) where T : struct
    {
        if (!HasAttribute(attribute)) return defaultValue;
        var text = xml.GetAttribute(attribute);
        // Enum.Parse takes names and numbers: "Loaded" and "2" both give ResourceState.Loaded.
        // SetAttribute writes the number. Text that doesn't fit the type throws.
        return (T)(typeof(T).IsEnum ? Enum.Parse(typeof(T), text) : Convert.ChangeType(text, typeof(T), CultureInfo.InvariantCulture));
    }

    public IEnumerable<KeyValuePair<string, string>> GetAttributes() =>
        xml.Attributes.Cast<XmlAttribute>().Select(attribute => KeyValuePair.Create(attribute.Name, attribute.Value));

    public void SetAttribute(string attribute, string value) => xml.SetAttribute(attribute, value);

    public void SetAttribute(string attribute, object value) =>
        SetAttribute(attribute, value is Enum member ? member.ToString("D") : Convert.ToString(value, CultureInfo.InvariantCulture) ?? "");

    /// <summary>
    /// HasAttribute keeps elements without the attribute from matching an empty value. The first
    /// match in document order wins.
    /// </summary>
    public IGraphSerializer? FindChildNode(string name, string attribute, string value) =>
        Wrap(xml.OwnerDocument.GetElementsByTagName(name).Cast<XmlElement>()
            .FirstOrDefault(found => found.HasAttribute(attribute) && found.GetAttribute(attribute) == value));

    public IGraphSerializer? GetChildNode(string xpath) => Wrap(xml.SelectSingleNode(xpath));

    /// <summary>
    /// An index past the last match gives null.
    /// </summary>
    public IGraphSerializer? GetChildNode(string xpath, int index) => Wrap(xml.SelectNodes(xpath)![index]);

    public IEnumerable<IGraphSerializer> GetChildNodes(string xpath) => WrapAll(() => xml.SelectNodes(xpath)!);

    public IEnumerable<IGraphSerializer> GetChildNodes() => WrapAll(() => xml.ChildNodes);

    /// <summary>
    /// Throws on the root element, whose parent is the document and not an element.
    /// </summary>
    public IGraphSerializer GetParent() => new XmlHelper((xml.ParentNode as XmlElement)!);

    public IGraphSerializer CreateChildNode(string nodeName) =>
        new XmlHelper((XmlElement)xml.AppendChild(xml.OwnerDocument.CreateElement(nodeName))!);

    /// <summary>
    /// The offset counts child nodes of every kind, text and comments too. A target outside the
    /// list changes nothing.
    /// </summary>
    public void MoveChildNode(IGraphSerializer node, int offset)
    {
        if (Child(node) is not { } child) return;
        var nodes = xml.ChildNodes.Cast<XmlNode>().ToList();
        var target = nodes.IndexOf(child) + offset;
        if (target < 0 || target >= nodes.Count) return;
        xml.RemoveChild(child);
        // With the child taken out, the node at target - 1 is the one to follow: moving B in A B C
        // D by 2 gives target 3, so it goes after D, now at index 2. Null puts it first.
        xml.InsertAfter(child, target == 0 ? null : xml.ChildNodes[target - 1]);
    }

    public void RemoveChildNode(IGraphSerializer node)
    {
        if (Child(node) is { } child) xml.RemoveChild(child);
    }

    public string GetAsString(string? lineEndings = null)
    {
        var text = new StringBuilder();
        var lineEnd = lineEndings ?? Environment.NewLine;
        var settings = new XmlWriterSettings { Indent = true, NewLineChars = lineEnd, OmitXmlDeclaration = true };
        // Disposing the writer flushes it, so the text is complete only after this.
        using (var writer = XmlWriter.Create(text, settings)) xml.OwnerDocument.Save(writer);
        return text.ToString();
    }

    public override string ToString() => OuterXml;

    /// <summary>
    /// RemoveChild throws on a node that lies elsewhere; null lets the callers pass over it.
    /// </summary>
    private XmlElement? Child(IGraphSerializer node) =>
        node is XmlHelper { xml: var child } && child.ParentNode == xml ? child : null;

    private static XmlHelper? Wrap(XmlNode? node) => node is XmlElement element ? new(element) : null;

    private static IEnumerable<IGraphSerializer> WrapAll(Func<XmlNodeList> nodes)
    {
        // The list is fetched when enumeration starts, and again for each new one, so results
        // follow the document as it is then.
        foreach (XmlElement element in nodes()) yield return new XmlHelper(element);
    }
}
