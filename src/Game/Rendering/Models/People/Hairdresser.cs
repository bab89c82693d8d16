using System.Numerics;
using Halvorn.Engine.Modelling;
using static Halvorn.Fennic.Rendering.Models.Palette;

namespace Halvorn.Fennic.Rendering.Models.People;

/// <summary>Everything that people have on their heads: hair, beards, glasses and hats.</summary>
internal static class Hairdresser
{
    public static void Dress(ClayModel model, Person person, Vector3 head)
    {
        AddHair(model, person, head, person.HairPaint.Sharp);
        AddHat(model, person, head, person.HatPaint);
        if (person.Beard is { } beard)
            model.Ball(head + new Vector3(0, -0.125f, 0.075f), 0.115f, beard.Sharp, 0.02f, new(0, 0.8f, 0))
                .Add(Features.Leaf(beard, head + new Vector3(0, -0.14f, 0.1f), head + new Vector3(0, -0.27f, 0.13f), 0.15f, Vector3.UnitZ, 0.6f, true, 8));
        if ((person.Moustache ?? person.Beard) is { } moustache)
            foreach (var (_, x) in ClayModel.Sides)
                model.Add(Features.Leaf(
                    moustache, head + new Vector3(-x * 0.01f, -0.062f, 0.19f), head + new Vector3(x * 0.085f, -0.088f, 0.168f), 0.042f, Vector3.UnitZ, 0.6f, true, 6));
        if (person.Glasses is { } glasses) AddGlasses(model, head, glasses);
    }

    private static void AddHair(ClayModel model, Person person, Vector3 head, Paint hair)
    {
        if (person.Hair != Hair.Bald) model.Ball(head + new Vector3(0, 0.045f, -0.045f), 0.19f, hair, 0.01f);
        else model.Ball(head + new Vector3(0, -0.02f, -0.05f), 0.178f, hair, 0.01f, new(0, 0.5f, 0));
        if (person is { Hat: Hat.None, Hair: not Hair.Bald })
            model.Limb(head + new Vector3(-0.10f, 0.135f, 0.085f), head + new Vector3(0.07f, 0.15f, 0.09f), 0.05f, 0.066f, hair, 0.03f);
        switch (person.Hair)
        {
            case Hair.Bob:
                foreach (var (_, x) in ClayModel.Sides)
                    model.Limb(head + new Vector3(x * 0.13f, 0.05f, -0.03f), head + new Vector3(x * 0.155f, -0.12f, 0), 0.075f, 0.055f, hair, 0.03f);
                model.Ball(head + new Vector3(0, -0.07f, -0.09f), 0.14f, hair, 0.03f);
                break;
            case Hair.Long:
                model.Limb(head + new Vector3(0, 0, -0.09f), head + new Vector3(0, -0.21f, -0.09f), 0.16f, 0.12f, hair, 0.03f, new(0, 0, 0.8f));
                break;
            case Hair.Bun:
                model.Ball(head + new Vector3(0, 0.215f, -0.09f), 0.085f, hair, 0.02f);
                break;
            case Hair.Tower:
                model.Limb(head + new Vector3(0, 0.16f, -0.03f), head + new Vector3(0, 0.33f, -0.04f), 0.14f, 0.1f, hair, 0.02f)
                    .Ball(head + new Vector3(0, 0.44f, -0.04f), 0.07f, hair, 0.02f);
                break;
            case Hair.Ponytail:
                model.Bone("tail", "head", head + new Vector3(0, 0.08f, -0.2f), loose: 0.45f)
                    .Limb(head + new Vector3(0, 0.08f, -0.22f), head + new Vector3(0.02f, -0.13f, -0.29f), 0.07f, 0.035f, hair, 0.03f).On("head");
                break;
            case Hair.Pigtails:
                foreach (var (side, x) in ClayModel.Sides)
                    model.Bone("tail" + side, "head", head + new Vector3(x * 0.16f, 0.05f, -0.06f), loose: 0.4f)
                        .Limb(head + new Vector3(x * 0.19f, 0.05f, -0.06f), head + new Vector3(x * 0.27f, -0.11f, -0.06f), 0.06f, 0.032f, hair, 0.02f)
                        .Add(Lathe.Ball(person.HatPaint, 0.034f, 7, 4).At(head + new Vector3(x * 0.195f, 0.04f, -0.06f))).On("head");
                break;
            case Hair.Curly:
                for (var i = 0; i < 9; i++)
                {
                    var curl = Features.OnBall(head + new Vector3(0, 0.03f, -0.04f), 0.17f, i * 40, i % 2 == 0 ? 8 : 48);
                    if (curl.Z > 0.12f) curl += new Vector3(0, 0.09f, -0.03f); // not over the eyes
                    model.Ball(curl, 0.078f, hair, 0.03f);
                }
                break;
        }
    }

    private static void AddGlasses(ClayModel model, Vector3 head, Paint frame)
    {
        foreach (var (_, x) in ClayModel.Sides)
        {
            var middle = Features.OnBall(head, 0.212f, x * 24, -1);
            for (var i = 0; i < 8; i++)
                model.Add(Lathe.Rod(frame, Rim(i), Rim(i + 1), 0.008f, 0.008f, 3));
            model.Add(Lathe.Rod(frame, middle + new Vector3(x * 0.045f, 0.01f, -0.02f), head + new Vector3(x * 0.19f, 0.01f, 0.02f), 0.008f, 0.008f, 3));

            Vector3 Rim(int i)
            {
                var (up, across) = MathF.SinCos(i * MathF.Tau / 8);
                return middle + new Vector3(across * 0.92f, up, -x * across * 0.4f) * 0.052f;
            }
        }
        model.Add(Lathe.Rod(frame, head + new Vector3(-0.035f, 0.008f, 0.208f), head + new Vector3(0.035f, 0.008f, 0.208f), 0.008f, 0.008f, 3));
    }

    private static void AddHat(ClayModel model, Person person, Vector3 head, Paint hat)
    {
        var brow = head + new Vector3(0, 0.085f, 0);
        switch (person.Hat)
        {
            case Hat.Cap:
                model.Ball(head + new Vector3(0, 0.075f, -0.02f), 0.205f, hat.Sharp, 0.01f)
                    .Add(Lathe.Post(hat.Times(0.9f), 0.13f, 0.025f, 12, 0.01f).Scaled(1, 1, 1.2f).Turned(nod: 10).At(head + new Vector3(0, 0.075f, 0.15f)));
                break;
            case Hat.SunHat or Hat.Ranger:
                model.Add(
                    new Lathe(hat, 16, new(0, 0), new(0.30f, -0.025f), new(0.315f, -0.01f), new(0.30f, 0.005f), new(0.18f, 0.025f)).Turned(nod: -12).At(brow),
                    new Lathe(person.Hat == Hat.Ranger ? Walnut : Coral, 14, new(0.212f, 0.015f), new(0.202f, 0.055f)).Turned(nod: -12).At(brow),
                    new Lathe(hat, 14, new(0.204f, 0.05f), new(0.19f, 0.12f), new(0.13f, 0.175f), new(0, 0.19f)).Turned(nod: -12).At(brow));
                break;
            case Hat.Bobble:
                model.Ball(head + new Vector3(0, 0.07f, -0.02f), 0.207f, hat.Sharp, 0.01f).Ball(head + new Vector3(0, 0.3f, -0.03f), 0.06f, Snow.Sharp, 0.01f)
                    .Add(new Lathe(hat.Times(1.15f), 14, new(0.205f, 0), new(0.225f, 0.02f), new(0.222f, 0.06f), new(0.2f, 0.075f)).Turned(nod: -10).At(head + new Vector3(0, 0.05f, -0.01f)));
                break;
            case Hat.TopHat:
                model.Add(
                    new Lathe(hat, 16, new(0, 0), new(0.25f, -0.005f), new(0.255f, 0.01f), new(0.16f, 0.02f)).Turned(nod: -8).At(brow + new Vector3(0, 0.05f, 0)),
                    new Lathe(Coral, 14, new(0.166f, 0.015f), new(0.163f, 0.06f)).Turned(nod: -8).At(brow + new Vector3(0, 0.05f, 0)),
                    new Lathe(hat, 14, new(0.158f, 0.01f), new(0.165f, 0.24f), new(0.15f, 0.255f), new(0, 0.255f)).Turned(nod: -8).At(brow + new Vector3(0, 0.05f, 0)));
                break;
            case Hat.Beret:
                model.Ball(head + new Vector3(0.03f, 0.155f, -0.03f), 0.21f, hat.Sharp, 0.01f, new(0.12f, 0.42f, 0)).Add(Lathe.Post(hat, 0.014f, 0.04f, 5).At(head + new Vector3(0.05f, 0.24f, -0.03f)));
                break;
            case Hat.Hood:
                model.Ball(head + new Vector3(0, 0.015f, -0.055f), 0.225f, hat.Sharp, 0.01f);
                for (var i = 0; i < 12; i++)
                {
                    var (y, x) = MathF.SinCos(i * MathF.Tau / 12);
                    model.Ball(head + new Vector3(x * 0.19f, y * 0.195f + 0.01f, 0.075f), 0.047f, Cream.Sharp, 0.02f);
                }
                break;
            case Hat.Helmet:
                model.Ball(head + new Vector3(0, 0.08f, -0.015f), 0.212f, hat.Shiny.Sharp, 0.01f)
                    .Add(new Lathe(hat.Times(0.9f).Shiny, 16, new(0.2f, 0), new(0.235f, 0), new(0.235f, 0.018f), new(0.2f, 0.03f)).Turned(nod: -8).At(head + new Vector3(0, 0.07f, 0)));
                break;
            case Hat.Penguin:
                model.Ball(head + new Vector3(0, 0.04f, -0.04f), 0.218f, hat.Sharp, 0.01f).Add(Lathe.Rod(Beak, head + new Vector3(0, 0.2f, 0.14f), head + new Vector3(0, 0.16f, 0.28f), 0.045f, 0.008f, 8));
                foreach (var (_, x) in ClayModel.Sides)
                    model.Add(Lathe.Ball(Snow, 0.042f, 8, 5).At(head + new Vector3(x * 0.075f, 0.225f, 0.1f)), Lathe.Ball(Ink, 0.02f, 6, 4).At(head + new Vector3(x * 0.075f, 0.232f, 0.137f)));
                break;
        }
    }
}
