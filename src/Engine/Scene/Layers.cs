namespace Halvorn.Engine.Scene;

/// <summary>The names of the layers by which cameras and rays choose what they see.</summary>
public static class Layers
{
    private static readonly List<string> Names = ["Default"];

    public const int Everything = -1;

    /// <summary>The number of a layer; a new name gets the next free one of 32.</summary>
    public static int Number(string name)
    {
        lock (Names)
        {
            var number = Names.IndexOf(name);
            if (number >= 0) return number;
            if (Names.Count == 32) throw new InvalidOperationException($"There is no room for the layer \"{name}\".");
            Names.Add(name);
            return Names.Count - 1;
        }
    }

    public static int Mask(params ReadOnlySpan<string> names)
    {
        var mask = 0;
        foreach (var name in names) mask |= 1 << Number(name);
        return mask;
    }
}
