namespace Halvorn.Engine.Text;

/// <summary>The language of the interface, as far as letters depend on it.</summary>
public static class Language
{
    private static readonly string[] ToLeft = ["ar", "fa", "he", "iw", "ur"];

    /// <summary>Its code, such as "de". Set before anything is written.</summary>
    public static string Current
    {
        get;
        set
        {
            field = value;
            IsRightToLeft = ToLeft.Contains(value.Split('-', '_')[0]);
        }
    } = "en";

    /// <summary>Texts begin at the right edge of their room.</summary>
    public static bool IsRightToLeft { get; private set; }

    /// <summary>The same Chinese character looks different in each of these countries.</summary>
    internal static string CjkVariant => Current switch { "zh" or "zh-CN" => "SC", "zh-TW" => "TC", "ko" => "KR", _ => "JP" };
}
