using System.Collections.Concurrent;
using System.Globalization;
using SkiaSharp;

namespace Halvorn.Engine.Text;

/// <summary>One weight of a typeface. Letters that it lacks come from the fonts of the system.</summary>
public sealed class Font
{
    private static readonly Lazy<string[]> SystemFamilies = new(() => [.. SKFontManager.Default.FontFamilies.OrderBy(Unlikeness)]);
    private static readonly ConcurrentDictionary<SKTypeface, Face> Faces = [];

    private readonly ConcurrentDictionary<int, Face> helpers = [];
    private readonly Face own;

    public Font(SKTypeface typeface)
    {
        Typeface = typeface;
        own = FaceOf(typeface);
    }

    public SKTypeface Typeface { get; }
    public int Weight => Typeface.FontWeight;

    internal float CapHeight => own.CapHeight;

    /// <summary>Who draws a character. Marks stay with the letter that they belong to.</summary>
    internal Face FaceFor(int character, Face? before)
    {
        if (character < 0x250) return own;
        if (before is not null && Attaches(character)) return before;
        return helpers.GetOrAdd(character, static (character, font) =>
            font.own.Has(character) ? font.own : font.Help(character) ?? font.own, this);
    }

    private static bool Attaches(int character) =>
        CharUnicodeInfo.GetUnicodeCategory(character)
            is UnicodeCategory.NonSpacingMark or UnicodeCategory.EnclosingMark or UnicodeCategory.Format;

    private Face? Help(int character)
    {
        foreach (var helper in helpers.Values)
            if (helper != own && helper.Has(character)) return helper;

        var style = new SKFontStyle(Weight, (int)SKFontStyleWidth.Normal, SKFontStyleSlant.Upright);
        var found = SKFontManager.Default.MatchCharacter(null, style, [Language.Current], character);
        // Not every system can look a character up: then the fonts are asked one by one.
        if (found is null)
            foreach (var family in SystemFamilies.Value)
            {
                var face = FaceOf(SKTypeface.FromFamilyName(family, style));
                if (face.Has(character)) return face;
            }
        return found is null ? null : FaceOf(found);
    }

    private static Face FaceOf(SKTypeface typeface) => Faces.GetOrAdd(typeface, static typeface => new Face(typeface));

    /// <summary>Fonts without serifs and with one variant per script go well with ours.</summary>
    private static int Unlikeness(string family)
    {
        var unlike = family.StartsWith("Noto Sans", StringComparison.Ordinal) ? 0 : family.Contains("Sans") ? 1 : 2;
        if (family.Contains("Mono")) unlike += 4;
        if (family.Contains("CJK") && !family.EndsWith(Language.CjkVariant, StringComparison.Ordinal)) unlike += 1;
        return unlike;
    }
}
