using System.Globalization;
using System.Xml;

namespace Halvorn.Fennic.Motion.Database;

/// <summary>One element of a description, with typed access to what it says. Paths are XPath, seen from the element.</summary>
public sealed class XmlHelper
{
    private XmlElement? element;

    /// <summary>Stands for nothing until it is given a text.</summary>
    public XmlHelper() { }

    public XmlHelper(XmlElement? element) => this.element = element;

    public XmlHelper(string fileName) => FromString(File.ReadAllText(fileName));

    public XmlElement Elelemt => element ?? throw new InvalidOperationException("It stands for no element.");
    public XmlDocument Document => Elelemt.OwnerDocument;
    public string NodeName => Elelemt.Name;

    /// <summary>Makes it the root of a new document. One with a doctype is refused: that could pull in any file.</summary>
    public void FromString(string text)
    {
        var document = new XmlDocument();
        using var reader = XmlReader.Create(new StringReader(text), new() { DtdProcessing = DtdProcessing.Prohibit });
        document.Load(reader);
        element = document.DocumentElement;
    }

    /// <summary>The whole document.</summary>
    public string GetString() => Document.OuterXml;

    public bool HasAttribute(string name) => Elelemt.HasAttribute(name);
    public string GetAttribute(string name, string otherwise) => HasAttribute(name) ? Elelemt.GetAttribute(name) : otherwise;
    public T GetAttribute<T>(string name, T otherwise) => HasAttribute(name) ? Parse<T>(Elelemt.GetAttribute(name)) : otherwise;
    public void SetAttribute(string name, string text) => Elelemt.SetAttribute(name, text);
    public void SetAttribute(string name, object value) => SetAttribute(name, Format(value));

    public string GetText() => Elelemt.InnerText;
    public void SetText(string text) => Elelemt.InnerText = text;
    public string GetValue() => GetText();
    public T GetValue<T>() => Parse<T>(GetText());
    public void SetValue(object value) => SetText(Format(value));

    /// <summary>Times are written as ticks.</summary>
    public DateTime? GetDateTime() => Ticks is >= 0 and var ticks && ticks <= DateTime.MaxValue.Ticks ? new DateTime(ticks) : null;
    public void SetDateTime(DateTime time) => SetValue(time.Ticks);
    public TimeSpan GetTimeSpan() => new(Ticks ?? 0);
    public void SetTimeSpan(TimeSpan span) => SetValue(span.Ticks);

    public bool HasChildNode(string path) => Elelemt.SelectSingleNode(path) is not null;
    public string GetChildText(string path, string otherwise) => Elelemt.SelectSingleNode(path)?.InnerText ?? otherwise;
    public XmlElement? GetElement(string path) => Elelemt.SelectSingleNode(path) as XmlElement;
    public XmlHelper? GetChildNode(string path) => GetElement(path) is { } found ? new(found) : null;
    public List<XmlHelper> GetChildNodes(string path) => Wrap(Elelemt.SelectNodes(path)!.Cast<XmlElement>());
    public List<XmlHelper> GetAllChildNodes() => Wrap(Elelemt.ChildNodes.OfType<XmlElement>());
    public XmlHelper GetParent() => new(Elelemt.ParentNode as XmlElement);

    /// <summary>The first element of the whole document with that name and attribute. The texts never become a path.</summary>
    public XmlHelper? FindChildNode(string name, string attribute, string value) =>
        Wrap(Document.GetElementsByTagName(name).Cast<XmlElement>()).Find(node => node.Elelemt.Attributes[attribute]?.Value == value);

    public XmlHelper CreateChildNode(string name) => new((XmlElement)Elelemt.AppendChild(Document.CreateElement(name))!);
    public XmlHelper GetOrCreateChildNode(string name) => GetChildNode(name) ?? CreateChildNode(name);

    /// <summary>Appends a copy of an element of another document, with all that is in it.</summary>
    public void ImportElement(XmlElement other) => Elelemt.AppendChild(Document.ImportNode(other, deep: true));

    public void DestoyElement(string path)
    {
        if (GetElement(path) is { } found) found.ParentNode!.RemoveChild(found);
    }

    /// <summary>Members of enumerations are written as their numbers.</summary>
    public static T Parse<T>(string text) => (T)(typeof(T).IsEnum
        ? Enum.ToObject(typeof(T), int.Parse(text, CultureInfo.InvariantCulture))
        : Convert.ChangeType(text, typeof(T), CultureInfo.InvariantCulture));

    private long? Ticks => long.TryParse(GetText(), CultureInfo.InvariantCulture, out var ticks) ? ticks : null;

    private static string Format(object value) =>
        value is Enum member ? member.ToString("D") : Convert.ToString(value, CultureInfo.InvariantCulture) ?? "";

    private static List<XmlHelper> Wrap(IEnumerable<XmlElement> elements) => [.. elements.Select(static found => new XmlHelper(found))];
}
