using System.Xml.Serialization;

namespace Halvorn.ResourceSystem;

/// <summary>Which assets belong together, and how much memory they may take. It is the index file of a content folder.</summary>
[XmlRoot("packages")]
public sealed class ResourceManifest
{
    [XmlElement("budget")]
    public List<PackageBudget> Budgets { get; set; } = [];

    [XmlElement("package")]
    public List<PackageMapping> Packages { get; set; } = [];

    [XmlElement("chunk")]
    public List<SceneChunk> Scenes { get; set; } = [];

    [XmlElement("allowed")]
    public List<AllowedScenePackages> ScenePackages { get; set; } = [];

    /// <summary>The paths of assets that belong to no package.</summary>
    [XmlElement("asset")]
    public List<string> GlobalAssets { get; set; } = [];

    public static ResourceManifest Read(TextReader index) =>
        (ResourceManifest)new XmlSerializer(typeof(ResourceManifest)).Deserialize(index)!;

    public PackageBudget? GetBudgetByName(string name) => Budgets.Find(budget => budget.Name == name);

    /// <summary>Finds it by its name, or by its name in small letters.</summary>
    public PackageMapping? GetPackageByName(string packageName) =>
        Packages.Find(package => package.Name == packageName || package.Name.ToLowerInvariant() == packageName);

    public bool HasPackage(string name) => Packages.Exists(package => package.Name == name);

    public PackageMapping? GetPackageByAssetPath(string dependency) =>
        Packages.Find(package => dependency.StartsWith(package.BaseFolder, StringComparison.Ordinal));

    /// <summary>The folder in which a package keeps its assets of one type.</summary>
    public string? GetEditorPath(string packageName, ResourceType type) =>
        GetPackageByName(packageName) is { } package && GetBudgetByName(package.BudgetName) is { } budget
            ? budget.Usage == BudgetUsage.Spawn ? package.BaseFolder : Path.Combine(package.BaseFolder, type.ToString())
            : null;

    /// <summary>How many packages of a budget a scene may hold.</summary>
    public int GetMaxAllowedBudgets(string name) => ScenePackages.Find(allowed => allowed.BudgetName == name)?.MaxAllowed ?? 0;

    public sealed class PackageMapping
    {
        [XmlAttribute("name")]
        public string Name { get; set; } = "";

        [XmlAttribute("folder")]
        public string BaseFolder { get; set; } = "";

        [XmlAttribute("budget")]
        public string BudgetName { get; set; } = "";
    }

    public sealed class PackageBudget
    {
        [XmlAttribute("name")]
        public string Name { get; set; } = "";

        [XmlElement("limit")]
        public List<ResourceTypeBudget> TypeBudgets { get; set; } = [];

        [XmlAttribute("usage")]
        public BudgetUsage Usage { get; set; }
    }

    public sealed class ResourceTypeBudget
    {
        [XmlAttribute("type")]
        public ResourceType Type { get; set; }

        [XmlAttribute("size")]
        public int MaxSize { get; set; }
    }

    public sealed class SceneChunk
    {
        [XmlAttribute("id")]
        public int ChunkId { get; set; }

        /// <summary>The names of the scenes.</summary>
        [XmlElement("scene")]
        public List<string> Scenes { get; set; } = [];
    }

    public sealed class AllowedScenePackages
    {
        [XmlAttribute("budget")]
        public string BudgetName { get; set; } = "";

        [XmlAttribute("packages")]
        public int MaxAllowed { get; set; }
    }
}
