/*
 * Takes stock of the objects that HeldObjects finds from the service locator, either as counts on
 * a debug page or as a text file with sizes. Both ways sort an object into a kind with TypeOf and
 * add it up in typeCount through Count. RefreshData first sets the previous counts aside, so that
 * its text can show differences. DumpData starts from Clear, sums bytes as well, and has Describe
 * lay out the lines once the sums are complete, because the shares are worked out from them.
 */
using System.Globalization;
using System.Runtime.CompilerServices;
using System.Text.RegularExpressions;
using Halvorn.Core.Service;
using Halvorn.Engine.Animation;
using Halvorn.Engine.Assets;
using Halvorn.Engine.Audio;
using Halvorn.Engine.Device;
using Halvorn.Engine.Layout;
using Halvorn.Engine.Logging;
using Halvorn.Engine.Memory;
using Halvorn.Engine.Modelling;
using Halvorn.Engine.Rendering;
using Halvorn.Engine.Scene;
using Halvorn.Engine.Sketching;
using Halvorn.Fennic.App.Users;
using Halvorn.Fennic.Debug.Overlay;

namespace Halvorn.Fennic.Debug.Pages.Memory;

/// <summary>Counts what is in memory, and writes a list of all of it, for whoever looks for a leak.</summary>
public sealed partial class MemoryData : AbstractDebugMode
{
    /// <summary>
    /// RefreshData moves the current table to oldTypeCount and starts a new one, so the two are
    /// separate objects and filling or clearing one leaves the other alone. Sorting by the enum's
    /// number keeps the kinds in the same order in every list.
    /// </summary>
    private SortedDictionary<MemoryDataType, int> oldTypeCount = [], typeCount = [];
    private readonly SortedDictionary<MemoryDataType, long> typeMemory = [];
    private string dataString = "";

    public override string Name => "MemoryData";
    public override string Description => "Print memorydump and see allocated memory";
    public override int Priority => 0;

    /// <summary>What the last count was called.</summary>
    public string Scene { get; private set; } = "";

    /// <summary>How many things the last count has found.</summary>
    public int Total { get; private set; }

    /// <summary>The bytes of the last dump.</summary>
    public long TotalMem { get; private set; }

    public override void PrintStaticContent(Sketch sketch) { }

    public override void PrintScrollViewContent(Sketch sketch)
    {
        sketch.Label($"Scene: {Scene}", DebugView.LABEL_STYLE);
        sketch.Label($"Total: {Total}", DebugView.LABEL_STYLE);
        sketch.Label(dataString, DebugView.LABEL_STYLE);
        if (sketch.Button("Sample", style: DebugView.BUTTON_STYLE)) RefreshData("default");
        if (sketch.Button("Dump", style: DebugView.BUTTON_STYLE)) DumpData(ServiceLocator.GetService<IUserManager>().User?.Username ?? "");
    }

    /// <summary>Counts anew, and shows what has changed.</summary>
    public void RefreshData(string label)
    {
        Log.Info("refresh!");
        (Scene, oldTypeCount, typeCount) = (label, typeCount, []);
        // By now the earlier counts are in oldTypeCount and typeCount is empty, so Count starts
        // from zero. A count that follows a dump is compared with the counts of that dump.
        var all = HeldObjects.Find(ServiceLocator.Instance!);
        Total = all.Count;
        foreach (var thing in all) Count(TypeOf(thing));
        dataString = string.Concat(typeCount.Select(kind => $"{kind.Value:D4}\t{kind.Key}{Change(kind.Key, kind.Value)}\n"));
    }

    /// <summary>Writes a file with everything that is in memory.</summary>
    public void DumpData(string label)
    {
        Clear();
        Scene = label;
        // The whole list is made before anything is added up, because it is gone through twice:
        // here for the sums, and in Describe for the single lines. The identity hash ignores any
        // GetHashCode of the object's own class, so it does not change with the object's content.
        var sets = HeldObjects.Find(ServiceLocator.Instance!).ConvertAll(static held => new MemoryDataSet(
            TypeOf(held), held.Name, held.Thing.GetType().FullName!, RuntimeHelpers.GetHashCode(held.Thing), held.Size));
        foreach (var set in sets)
        {
            Count(set.Type);
            typeMemory[set.Type] = typeMemory.GetValueOrDefault(set.Type) + set.Size;
            (Total, TotalMem) = (Total + 1, TotalMem + set.Size);
        }
        var now = World.Current.Clock.Source.GetLocalNow().DateTime;
        // Describe reads the sums that the loop has just completed. Missing folders are created,
        // and a dump with the same second and label in its name is overwritten.
        File.WriteAllLines(Path.Combine(Directory.CreateDirectory(GetDumpPath()).FullName, GetDumpName(now, label)), Describe(sets, label));
        Log.Info("Dump created!");
    }

    /// <summary>
    /// Leaves oldTypeCount and dataString as they are, so the page goes on showing the text of the
    /// last sample after a dump.
    /// </summary>
    public void Clear()
    {
        (Scene, Total, TotalMem) = ("", 0, 0);
        typeCount.Clear();
        typeMemory.Clear();
    }

    /// <summary>
    /// Sizes are summed up in DumpData and not in RefreshData, so this speaks of the last dump. A
    /// kind that it did not find has 0 bytes.
    /// </summary>
    public string GetMemString(MemoryDataType type) => Size(typeMemory.GetValueOrDefault(type));

    public string GetPercentString(MemoryDataType type) => Share(typeMemory.GetValueOrDefault(type), TotalMem);

    public string GetTotalMemString() => Size(TotalMem);

    public static string GetDumpPath() => OperatingSystem.IsAndroid() || OperatingSystem.IsIOS()
        ? World.Current.System<Folders>().Data
        : Path.Combine(World.Current.System<Folders>().Documents, "Tovel", "memdump");

    /// <param name="label">Players choose it, and it leads to no other folder.</param>
    public static string GetDumpName(DateTime time, string label)
    {
        // The time comes first in a fixed form, so that sorting by name also sorts by time. Of the
        // label, "scenes_" is dropped and each character other than letters, digits, "-", "_", "."
        // and space becomes "_": "scenes_a/b" ends up as "a_b".
        var name = time.ToString("yyyy-MM-dd-HH-mm-ss", CultureInfo.InvariantCulture);
        return label == "" ? $"{name}.log" : $"{name} {Unsafe().Replace(label.Replace("scenes_", ""), "_")}.log";
    }

    /// <summary>
    /// The shift binds tighter than the comparison, so the limits are 1024 and 1048576. 1023 gives
    /// "1023 b", and 1536 gives 1.5 with three decimals and "kb".
    /// </summary>
    internal static string Size(long bytes) => bytes switch
    {
        < 1 << 10 => $"{bytes} b",
        < 1 << 20 => $"{bytes / 1024.0:F3} kb",
        _ => $"{bytes / 1048576.0:F3} mb",
    };

    /// <summary>
    /// A whole of 0 gives 0 percent instead of a division by zero. Multiplying by 100.0 first keeps
    /// the fraction: 1 of 3 is 33.33.
    /// </summary>
    private static string Share(long part, long whole) => $"{(whole == 0 ? 0 : 100.0 * part / whole):F2}%";

    /// <summary>
    /// In the table at the top the percentages are shares of TotalMem, but in the sections below
    /// they are shares of the section's own kind. Order relies on MemoryDataSet.CompareTo, which
    /// puts the largest first.
    /// </summary>
    private IEnumerable<string> Describe(IEnumerable<MemoryDataSet> sets, string label) =>
    [
        label,
        "--",
        "",
        $"{GetTotalMemString()}\t{Total}\t Total",
        .. typeCount.Select(kind => $"{GetMemString(kind.Key)}\t{GetPercentString(kind.Key)}\t{kind.Value}\t{kind.Key}"),
        "",
        $"HeapUsedSize:\t{Size(GC.GetTotalMemory(forceFullCollection: false))}",
        $"HeapReservedSize:\t{Size(GC.GetGCMemoryInfo().TotalCommittedBytes)}",
        "",
        .. sets.GroupBy(static set => set.Type).OrderBy(static kind => kind.Key).SelectMany(kind => (IEnumerable<string>)
        [
            $"#### {kind.Key} ####",
            .. kind.Order().Select(set =>
                $"{Size(set.Size)}\t{Share(set.Size, typeMemory[set.Type])}\t{set.TypeName}\t{(set.Name == "" ? "-" : set.Name)}"),
            "",
        ]),
    ];

    private void Count(MemoryDataType type) => typeCount[type] = typeCount.GetValueOrDefault(type) + 1;

    /// <summary>
    /// Empty for an unchanged count, and also for a kind that the earlier count did not have. From
    /// 120 to 100 it adds "-20". Kinds that have vanished get no line, since the text is built from
    /// the new counts.
    /// </summary>
    private string Change(MemoryDataType type, int count) =>
        oldTypeCount.TryGetValue(type, out var before) && before != count ? $"\t{count - before}" : "";

    /// <summary>
    /// The first match wins, so the name is asked before the class, and a component from an
    /// assembly other than the engine's becomes Script before the general Component case can take
    /// it.
    /// </summary>
    private static MemoryDataType TypeOf(HeldObject held) => held.Name == "AudioManager" ? MemoryDataType.AudioManager : held.Thing switch
    {
        Mesh => MemoryDataType.Mesh,
        RenderTexture => MemoryDataType.RenderTexture,
        Texture => MemoryDataType.Texture,
        Sound => MemoryDataType.Audio,
        Clip => MemoryDataType.Animation,
        Material => MemoryDataType.Materials,
        IShader => MemoryDataType.Shader,
        Component when held.Thing.GetType().Assembly != typeof(Component).Assembly => MemoryDataType.Script,
        Bundle => MemoryDataType.ResourceBundle,
        SceneObject => MemoryDataType.SceneNode,
        Template => MemoryDataType.DataAsset,
        Component => MemoryDataType.Components,
        _ => MemoryDataType.Other,
    };

    [GeneratedRegex(@"[^\p{L}\p{Nd}\-_. ]")]
    private static partial Regex Unsafe();
}
