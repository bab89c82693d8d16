/*
 * Holds the fixed values that the interface is drawn with, in nested groups that build on each
 * other: tones use colours, and panels combine tones, radii, lines and shadows. Code reads the
 * fields directly, while Find looks them up by type and name for content files. Inside a group,
 * fields are set in the order in which they are written, so one that is derived from another must
 * stand below it. Changing a base value also changes what is derived from it.
 */
using Halvorn.Engine.Text;
using Halvorn.Engine.Tweening;
using SkiaSharp;

namespace Halvorn.Engine.Canvas.Drawing;

/// <summary>Every colour, size, radius, shadow and text style of the interface, under the name that windows use.</summary>
public static class Theme
{
    /// <summary>
    /// Built by reflection at the first Find. It takes the static readonly fields of the public
    /// groups; constants are not init-only, so sizes and radii can't be found by name. The type is
    /// part of the key, so "button" can be both a shadow and a text style, but two fields of one
    /// type with the same name in different groups would make ToDictionary throw. Find drops
    /// hyphens and case: "ink-soft" gives InkSoft. An unknown name gives default, which for a
    /// colour is transparent black and not null.
    /// </summary>
    private static readonly Lazy<Dictionary<(Type, string), object>> Named = new(() => typeof(Theme).GetNestedTypes()
        .SelectMany(group => group.GetFields().Where(field => field.IsInitOnly))
        .ToDictionary(field => (field.FieldType, field.Name.ToLowerInvariant()), field => field.GetValue(null)!));

    /// <summary>What content files call by its name, such as the tone "green".</summary>
    public static T? Find<T>(string name) =>
        Named.Value.TryGetValue((typeof(T), name.Replace("-", "").ToLowerInvariant()), out var found) ? (T)found : default;

    public static class Colours
    {
        /// <summary>
        /// The first byte is the alpha, and without it a colour would be invisible. Pictures also
        /// reckons with this brown as the outline colour of icons when it recolours them, so a
        /// change here has to go with the drawings.
        /// </summary>
        public static readonly SKColor Ink = new(0xFF5B3A20);
        public static readonly SKColor InkSoft = new(0xFF7D5936);
        public static readonly SKColor Cream = new(0xFFFFFAEF);
        public static readonly SKColor CreamDeep = new(0xFFFDEFD3);
        public static readonly SKColor Sand = new(0xFFF8E7C4);
        public static readonly SKColor SandDeep = new(0xFFEBD2A2);
        public static readonly SKColor Line = new(0xFFD9B98A);
        public static readonly SKColor Rim = new(0xFF8A5A33);
        public static readonly SKColor RimLight = new(0xFFB07B4B);

        public static readonly SKColor Green = new(0xFF6DB33F);
        public static readonly SKColor GreenDark = new(0xFF3F7A20);
        public static readonly SKColor Orange = new(0xFFF2A33A);
        public static readonly SKColor Red = new(0xFFDD5A38);
        public static readonly SKColor RedDark = new(0xFFB03A1C);
        public static readonly SKColor Blue = new(0xFF3F97D3);
        public static readonly SKColor Honey = new(0xFFFFEBC2);
        public static readonly SKColor Gold = new(0xFFFFCF4A);

        /// <summary>
        /// Not quite opaque: alpha 0xF2 is 242 of 255, about 95 percent. The veil below has 0x8C,
        /// about 55 percent, so what lies behind it stays visible.
        /// </summary>
        public static readonly SKColor Bubble = new(0xF24A2F1A);
        public static readonly SKColor Veil = new(0x8C2B1A0C);
        public static readonly SKColor Glow = new(0xFFE2F4C8);
        public static readonly SKColor FreeCell = new(0xFF7BE04A);
        public static readonly SKColor TakenCell = new(0xFFF2543A);
    }

    public static class Tones
    {
        /// <summary>
        /// These numbers carry no alpha byte, unlike those that are given to SKColor directly.
        /// </summary>
        public static readonly Tone Green = Tone.Coloured(0x97DA62, 0x66AE3C, 0x4C8C2A, 0x3A7020);
        public static readonly Tone Orange = Tone.Coloured(0xFCCB66, 0xF2A036, 0xCF7E1E, 0x9C5A14);
        public static readonly Tone Red = Tone.Coloured(0xF79377, 0xDB5733, 0xB23C1D, 0x8A2C12);
        public static readonly Tone Blue = Tone.Coloured(0x8AD2F7, 0x439CD8, 0x2F7BB2, 0x235F8C);
        public static readonly Tone Purple = Tone.Coloured(0xC3A2F0, 0x8B60CB, 0x6C45A6, 0x523283);
        /// <summary>
        /// Plate and Options are copies of this tone with some colours replaced, and Panel and Cork
        /// are copies of Plate. A new text colour here therefore reaches all four.
        /// </summary>
        public static readonly Tone Cream = new(new(0xFFFFFCF5), new(0xFFF8E7C4), new(0xFFDDBE8C), new(0xFFA97B4C), Colours.Ink);
        /// <summary>Plates that lie over the park.</summary>
        public static readonly Tone Plate = Cream with { Rim = Colours.Rim };
        /// <summary>Windows, popups and speech bubbles.</summary>
        public static readonly Tone Panel = Plate with { Top = Colours.Cream, Bottom = Colours.CreamDeep };
        /// <summary>Cards on a window.</summary>
        public static readonly Tone Paper = new(SKColors.White, new(0xFFFFF4DE), default, Colours.Line, Colours.Ink);
        /// <summary>A paper that is pinned to a board.</summary>
        public static readonly Tone Note = Paper with { Top = new(0xFFFFF3C4), Bottom = new(0xFFFFE28A), Rim = new(0xFFD3A545) };
        /// <summary>A board that papers hang on.</summary>
        public static readonly Tone Cork = Plate with { Top = new(0xFFD9A873), Bottom = new(0xFFC9935C) };
        /// <summary>Behind a small scene of the park.</summary>
        public static readonly Tone Sky = Paper with { Top = new(0xFFA9DCF5), Bottom = new(0xFFEFF9F4) };
        /// <summary>What a dropdown unfolds.</summary>
        public static readonly Tone Options = Cream with { Bottom = Colours.CreamDeep };
        /// <summary>Whatever cannot be used now.</summary>
        public static readonly Tone Grey = new(new(0xFFEDE6DA), new(0xFFDDD3C2), new(0xFFC4B8A3), new(0xFFA79A84), new(0xFF776A55));
    }

    public static class Space
    {
        /// <summary>
        /// Constants, because default values of parameters must be: Medium is the gap of a Flow
        /// unless another is given.
        /// </summary>
        public const float Tiny = 4, Small = 8, Medium = 16, Large = 24, Huge = 32;
    }

    public static class Sizes
    {
        public const float Button = 48, ButtonSmall = 40, ButtonLarge = 56, Field = 48, Tab = 40, Row = 56, Title = 56;
        /// <summary>
        /// Bars draws its shine only from the height of Bar upwards, so a bar of BarThin has none.
        /// </summary>
        public const float IconSmall = 24, Icon = 32, IconLarge = 40, Bar = 16, BarThin = 8;
    }

    public static class Radii
    {
        /// <summary>
        /// These are outer radii. Plate takes the rim off for the inner shape, so a radius should
        /// be larger than the rim that it is used with.
        /// </summary>
        public const float Small = 8, Field = 16, Card = 16, Panel = 24, Window = 32;
    }

    public static class Lines
    {
        /// <summary>
        /// A pressed key sinks by Lip - 1, so Lip must stay above 1 for anything to move and for a
        /// lip to remain. Medium is the rim of keys, and of plates unless they are given another.
        /// </summary>
        public const float Thin = 2, Medium = 3, Window = 5, Lip = 4;
    }

    public static class Shadows
    {
        /// <summary>
        /// Drop, blur and colour. A shadow reaches three times its blur beyond the shape and is
        /// then moved down: the one for windows, with drop 12 and blur 16, reaches 48 + 12 = 60
        /// below and 48 - 12 = 36 above.
        /// </summary>
        public static readonly Shadow Button = new(2, 2, new(0x404A2F18));
        public static readonly Shadow Card = new(3, 4, new(0x384A2F18));
        public static readonly Shadow Panel = new(4, 6, new(0x594A2F18));
        public static readonly Shadow Window = new(12, 16, new(0x802B1A0C));
    }

    public static class Panels
    {
        /// <summary>Lies over the park.</summary>
        public static readonly PanelStyle Plate = new(Tones.Plate, Radii.Panel, Lines.Medium, Shadows.Panel);
        /// <summary>One thing of many, on a window.</summary>
        public static readonly PanelStyle Card = new(Tones.Paper, Radii.Card, Lines.Thin, Shadows.Card);
        /// <summary>
        /// Has no shadow, as nothing is given for it.
        /// </summary>
        public static readonly PanelStyle Cork = new(Tones.Cork, Radii.Card, Lines.Medium);
        /// <summary>
        /// Plain puts the colour into Flat, so there is no rim or shadow, though Tones.Plate still
        /// stands in the style as its tone.
        /// </summary>
        public static readonly PanelStyle Sand = PanelStyle.Plain(Colours.Sand, Radii.Field);
        public static readonly PanelStyle Sky = new(Tones.Sky, Radii.Card, Lines.Thin);
        public static readonly PanelStyle Bubble = PanelStyle.Plain(Colours.Bubble, Radii.Field);
        /// <summary>What a dropdown unfolds.</summary>
        public static readonly PanelStyle Options = new(Tones.Options, Radii.Field, Lines.Thin, Shadows.Panel);
        /// <summary>Lies behind the one of many that is to be seen.</summary>
        public static readonly PanelStyle Lit = PanelStyle.Plain(Colours.Orange, Radii.Panel);
        /// <summary>Darkens what is behind a window.</summary>
        public static readonly PanelStyle Veil = PanelStyle.Plain(Colours.Veil);
        /// <summary>Stands in for the park where there is none.</summary>
        public static readonly PanelStyle Meadow = PanelStyle.Plain(new(0xFF7E9C66));
        /// <summary>Catches the pointer and shows nothing.</summary>
        public static readonly PanelStyle Clear = PanelStyle.Plain(SKColors.Transparent);
    }

    public static class Motions
    {
        /// <summary>
        /// OutBack runs past 1 before it settles, so a step must cope with that. Sizes and places
        /// may overshoot, but an opacity should be limited first: Fade with 1.1 on an opaque colour
        /// gives 280, which doesn't fit into a byte.
        /// </summary>
        public static readonly Motion Open = new(0.28f, Easing.OutBack);
        /// <summary>
        /// OutCubic does most of its way early: after half the time, 0.05 seconds, 1 - 0.5³ = 0.875
        /// is done.
        /// </summary>
        public static readonly Motion Follow = new(0.1f, Easing.OutCubic);
        /// <summary>
        /// InCubic is the reverse and starts slowly: after half the time only 0.125 is done.
        /// </summary>
        public static readonly Motion Close = new(0.16f, Easing.InCubic);
        public static readonly Motion Release = new(0.2f, Easing.OutBack);
        public static readonly Motion Unfold = new(0.2f, Easing.OutBack);
        public static readonly Motion Fly = new(0.7f, Easing.InOutSine);
        /// <summary>
        /// OutBounce touches 1 several times before the end and falls back in between, so reaching
        /// 1 doesn't mean that the motion is over.
        /// </summary>
        public static readonly Motion Drop = new(0.5f, Easing.OutBounce);
        public static readonly Motion Rise = new(0.9f, Easing.OutCubic);

        /// <summary>Between the starts of things that move one after another.</summary>
        public const float Stagger = 0.03f;
    }

    public static class Texts
    {
        /// <summary>
        /// The last colour is the rim around the letters, which keeps white ones readable on light
        /// ground.
        /// </summary>
        public static readonly TextStyle Title = new(30, Fonts.Bold, SKColors.White, Colours.GreenDark);
        public static readonly TextStyle Heading = new(22, Fonts.Bold, Colours.Ink);
        public static readonly TextStyle Button = new(20, Fonts.Bold, Colours.Ink);
        public static readonly TextStyle Strong = new(17, Fonts.Bold, Colours.Ink);
        public static readonly TextStyle Body = new(16, Fonts.Medium, Colours.Ink);
        /// <summary>
        /// Bars takes only the size from here and sets font, colour and rim itself.
        /// </summary>
        public static readonly TextStyle Label = new(15, Fonts.SemiBold, Colours.Ink);
        public static readonly TextStyle Note = new(14, Fonts.Medium, Colours.InkSoft);
        /// <summary>
        /// Must stand above Inset, which copies it while the fields are being set.
        /// </summary>
        public static readonly TextStyle Small = new(13, Fonts.SemiBold, Colours.InkSoft);
        /// <summary>Reaches into a picture.</summary>
        public static readonly TextStyle Inset = Small with { Colour = Colours.Ink, Rim = Colours.Cream };
        /// <summary>
        /// White with a dark rim, so it can be read over light and dark ground alike.
        /// </summary>
        public static readonly TextStyle Floating = new(26, Fonts.Bold, SKColors.White, Colours.Ink);

        /// <summary>The number that a window is about.</summary>
        public static readonly TextStyle Figure = new(30, Fonts.Bold, Colours.Ink);
    }
}
