using System.Text;
using Halvorn.Engine.Device;

namespace Marvet.Services.Savegame;

/// <summary>Keeps each text in a file, and the one before it in a second file, so that a kill at any moment costs nothing.</summary>
public class StandardSaveDataProcessor(string folder) : ISaveDataProcessor
{
    private readonly Dictionary<string, byte[]> pending = [];

    /// <summary>The folder, with a slash at its end. It is there once it has been asked for.</summary>
    public virtual string SaveGamePath => $"{Directory.CreateDirectory(folder).FullName}/";

    public string GetFilename(string key) => $"{SaveGamePath}{key}.json";

    public virtual string? LoadSaveData(string key, bool isPlayerData)
    {
        var file = GetFilename(key);
        if (!File.Exists(file) && File.Exists(Before(file))) File.Move(Before(file), file);
        return File.Exists(file) ? File.ReadAllText(file, Encoding.UTF8) : null;
    }

    public virtual void WriteSaveData(string key, string content, bool isPlayerData) => pending[key] = Encoding.UTF8.GetBytes(content);

    public virtual void Flush()
    {
        foreach (var (key, content) in pending)
        {
            var file = GetFilename(key);
            if (File.Exists(file)) File.Move(file, Before(file), overwrite: true);
            SafeFile.Write(file, content);
        }
        pending.Clear();
    }

    public virtual bool DeleteSaveData(string key)
    {
        var existed = File.Exists(GetFilename(key));
        File.Delete(GetFilename(key));
        File.Delete(Before(GetFilename(key)));
        return existed;
    }

    public virtual bool DeleteAllData()
    {
        foreach (var file in Directory.GetFiles(SaveGamePath, "*.json*")) File.Delete(file);
        return true;
    }

    /// <summary>Copies all texts into a slot, in place of what it held.</summary>
    public void SaveTo(string slotName) => Replace(from: SaveGamePath, to: FolderOf(slotName));

    /// <summary>Takes all texts from a slot again. False when there is no such slot.</summary>
    public bool LoadFrom(string slotName)
    {
        var slot = FolderOf(slotName);
        if (!Directory.Exists(slot)) return false;
        Replace(from: slot, to: SaveGamePath);
        return true;
    }

    private static string Before(string file) => $"{file}_bak";

    private static void Replace(string from, string to)
    {
        foreach (var file in Directory.CreateDirectory(to).GetFiles()) file.Delete();
        foreach (var file in Directory.CreateDirectory(from).GetFiles()) file.CopyTo(Path.Combine(to, file.Name));
    }

    /// <summary>A slot is emptied before it is filled, so it must be neither the savegame's own folder nor one outside.</summary>
    private string FolderOf(string slotName) => slotName.Trim('.', ' ').Length > 0 && !slotName.ContainsAny('/', '\\', ':')
        ? SaveGamePath + slotName
        : throw new ArgumentException($"\"{slotName}\" is no plain name of a folder.", nameof(slotName));
}
