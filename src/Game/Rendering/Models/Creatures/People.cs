/*
 * Describes the park's people as data: one keeper and an array of visitors, each a Person that
 * sets only what differs from the defaults there. No clay is made when these fields are filled.
 * The Holds delegates run later, inside Person.Recipe, which hands them the place of the right
 * hand and puts the solids they return on the held bone. Balloon and IceCream serve such
 * delegates, so they place everything relative to that hand.
 */
using System.Numerics;
using Halvorn.Engine.Modelling;
using static Halvorn.Fennic.Rendering.Models.Palette;

namespace Halvorn.Fennic.Rendering.Models;

/// <summary>Who walks about in the park.</summary>
public static class People
{
    /// <summary>
    /// The stick runs through the hand, 0.44 forward over a drop of 0.48. That is a slope of about
    /// 42 degrees, hence the nod of both boxes at its lower end; change the rod and they must turn
    /// with it.
    /// </summary>
    public static readonly Person Keeper = new("zookeeper")
    {
        Hat = Hat.Ranger, HatColour = 0xC9A566, Shirt = 0x6E9B45, Trousers = 0xB98F5A, Shoes = Walnut, Skin = Skins[1],
        Holds = hand =>
            [
                Lathe.Rod(Oak, hand + new Vector3(0, 0.25f, -0.22f), hand + new Vector3(0, -0.23f, 0.22f), 0.016f, 0.016f),
                new Box(Sun.Times(0.95f), 0.20f, 0.11f, 0.055f, 0.015f).Turned(nod: -42).At(hand + new Vector3(0, -0.34f, 0.27f)),
                new Box(Coral, 0.13f, 0.04f, 0.062f, 0.01f).Turned(nod: -42).At(hand + new Vector3(0, -0.26f, 0.235f))],
    };

    public static readonly Person[] Visitors =
    [
        new("straw hat") {
            Hair = Hair.Long, HairColour = 0x6B3F2A, Hat = Hat.SunHat, HatColour = 0xFFE7A8, Shirt = Mint, Dress = true, Shoes = Snow },
        new("cap") { Skin = Skins[1], Hat = Hat.Cap, HatColour = Sky, Shirt = Snow, Trousers = 0x4F6FA8, Shoes = Coral, Backpack = Coral },
        new("bun") { Skin = Skins[2], Hair = Hair.Bun, HairColour = 0x33241F, Shirt = Sun, Trousers = Berry, Shoes = Snow },
        new("curls") { Skin = Skins[3], Hair = Hair.Curly, HairColour = 0x2F2320, Shirt = Mint, Trousers = 0xF0DDB6, Shoes = Walnut },
        new("ponytail") { Hair = Hair.Ponytail, HairColour = 0xE8A23C, Shirt = Sky, Trousers = Snow, Shoes = Berry, Backpack = Sun },
        new("grandfather") { HairColour = 0xE4E0DC, Shirt = Plum, Trousers = 0x8A7A66, Shoes = Walnut },
        new("red balloon") {
            Skin = Skins[2], Hair = Hair.Ponytail, HairColour = 0x4A2C20, Shirt = Berry, Dress = true, Shoes = Sun, Size = 0.72f,
            Holds = hand => Balloon(hand, Coral) },
        new("ice cream") { HairColour = 0xB5572B, Shirt = Leaf, Trousers = 0x4F6FA8, Shoes = Coral, Size = 0.74f, Holds = IceCream },
        new("blue balloon") {
            Skin = Skins[3], Hair = Hair.Curly, HairColour = 0x2F2320, Shirt = Sun, Trousers = Coral, Size = 0.68f,
            Holds = hand => Balloon(hand, Sky) },
        new("white hat") {
            Skin = Skins[1], Hair = Hair.Long, HairColour = 0x5A3526, Hat = Hat.SunHat, HatColour = Snow, Shirt = Mint, Trousers = Plum,
            Backpack = Walnut },
    ];

    /// <summary>
    /// The ball is 0.17 × 1.2 = 0.204 high from its centre at 0.99, so it starts at 0.786 and
    /// swallows the end of the string at 0.82.
    /// </summary>
    private static Solid[] Balloon(Vector3 hand, Paint paint) =>
        [
            Lathe.Rod(Snow, hand, hand + new Vector3(0.02f, 0.82f, 0), 0.005f, 0.005f, 3),
            Lathe.Ball(paint.Shiny, 0.17f, 12, 8).Scaled(1, 1.2f, 1).At(hand + new Vector3(0.02f, 0.99f, 0))];

    /// <summary>
    /// Tipped by 60 degrees, the cone's rim comes to lie about 0.03 above and 0.08 ahead of the
    /// hand, and the scoop is placed just beyond it.
    /// </summary>
    private static Solid[] IceCream(Vector3 hand) =>
        [
            new Lathe(Sand, 8, new(0.008f, -0.05f), new(0.04f, 0.06f), new(0, 0.06f)).Turned(nod: 60).At(hand + new Vector3(0, 0, 0.03f)),
            Lathe.Ball(Rose, 0.052f, 8, 6).At(hand + new Vector3(0, 0.045f, 0.10f))];
}
