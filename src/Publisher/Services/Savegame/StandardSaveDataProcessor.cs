using System.Text;
using Halvorn.Engine.Device;

namespace Marvet.Services.Savegame;

/// <summary>Keeps each text in a file, and the one before it in a second file, so that a kill at any moment costs nothing.</summary>
public sealed class StandardSaveDataProcessor(string folder) : ISaveDataProcessor
{
    private readonly Dictionary<string, byte[]> pending = [];

    public string? LoadSaveData(string key)
    {
        var file = FileOf(key);
        if (!File.Exists(file) && File.Exists(Before(file))) File.Move(Before(file), file);
        return File.Exists(file) ? File.ReadAllText(file, Encoding.UTF8) : null;
    }

    public void WriteSaveData(string key, string content) => pending[key] = Encoding.UTF8.GetBytes(content);

    public void Flush()
    {
        foreach (var (key, content) in pending)
        {
            var file = FileOf(key);
            if (File.Exists(file)) File.Move(file, Before(file), overwrite: true);
            SafeFile.Write(file, content);
        }
        pending.Clear();
    }

    public bool DeleteSaveData(string key)
    {
        var existed = File.Exists(FileOf(key));
        File.Delete(FileOf(key));
        File.Delete(Before(FileOf(key)));
        return existed;
    }

    public bool DeleteAllData()
    {
        if (!Directory.Exists(folder)) return false;
        foreach (var file in Directory.GetFiles(folder, "*.json*")) File.Delete(file);
        return true;
    }

    /// <summary>Copies all texts into a slot, in place of what it held.</summary>
    public void SaveTo(string slotName) => Replace(from: folder, to: Path.Combine(folder, slotName));

    /// <summary>Takes all texts from a slot again. False when there is no such slot.</summary>
    public bool LoadFrom(string slotName)
    {
        var slot = Path.Combine(folder, slotName);
        if (!Directory.Exists(slot)) return false;
        Replace(from: slot, to: folder);
        return true;
    }

    private static string Before(string file) => $"{file}_bak";

    private static void Replace(string from, string to)
    {
        foreach (var file in Directory.CreateDirectory(to).GetFiles()) file.Delete();
        foreach (var file in Directory.CreateDirectory(from).GetFiles()) file.CopyTo(Path.Combine(to, file.Name));
    }

    private string FileOf(string key) => Path.Combine(folder, $"{key}.json");
}
