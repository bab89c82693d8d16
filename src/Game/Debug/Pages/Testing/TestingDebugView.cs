/*
 * Draws a page of test buttons and their parameters, and acts on a press while it draws. Short
 * actions run at once, whereas screenshot runs, the guild test and the making of users go on as
 * coroutines. The buttons share a few parameter fields, whose boxes mostly stand below them, so a
 * press takes the values of the draw before. Actions that put something on screen, and the long
 * screenshot and guild runs, also close the panel.
 */
using System.Collections;
using System.Globalization;
using Halvorn.Core.Service;
using Halvorn.Engine.Device;
using Halvorn.Engine.Hosting;
using Halvorn.Engine.Logging;
using Halvorn.Engine.Scene;
using Halvorn.Engine.Sketching;
using Halvorn.Engine.Timing;
using Halvorn.Fennic.Agents;
using Halvorn.Fennic.Debug.Commands;
using Halvorn.Fennic.Debug.Overlay;
using Halvorn.Fennic.Debug.Screenshots;
using Halvorn.Fennic.Economy.Payments;
using Halvorn.Fennic.Economy.SpecialOffers;
using Halvorn.Fennic.Features.Animals;
using Halvorn.Fennic.Features.Breeding;
using Halvorn.Fennic.Features.Breeding.Slots;
using Halvorn.Fennic.Features.Crafting;
using Halvorn.Fennic.Features.Crafting.Milling;
using Halvorn.Fennic.Features.Items;
using Halvorn.Fennic.Park.Instances;
using Halvorn.Fennic.Park.Objects;
using Halvorn.Fennic.Progress.Events.Hunts;
using Halvorn.Fennic.Rendering;
using Halvorn.Fennic.Rendering.Entities;
using Halvorn.Fennic.Ui.Audio;
using Halvorn.Fennic.Ui.Popups;
using Halvorn.Fennic.Ui.Sprites;

namespace Halvorn.Fennic.Debug.Pages.Testing;

/// <summary>Starts what tests the game by itself, and changes a few things that are hard to come by.</summary>
public sealed class TestingDebugView : AbstractDebugMode
{
    /// <summary>
    /// SetTimeScale keeps to these limits, so a field that is empty or can't be read gives 0.1 and
    /// not a game that stands still.
    /// </summary>
    private const float LeastTimeScale = 0.1f, MostTimeScale = 10;

    private readonly ColliderBoxes<NPCController> people = new();
    private readonly ColliderBoxes<GameObjectOffset> things = new();

    /// <summary>Below the folder that the game writes to, unless it is a whole path.</summary>
    private string saveFolder = "ScreenshotFolder";

    /// <summary>
    /// rawAmountFloat keeps the text as typed, so that a half-written number such as "2," isn't
    /// changed under the tester's hands. specialOfferId also names the sound for the two loop
    /// buttons.
    /// </summary>
    private string rawAmountFloat = "", specialOfferId = "";
    private int amount = 16;
    /// <summary>
    /// Worked out from rawAmountFloat on each draw: "2,5" gives 2.5, while "1.000,5" turns into
    /// "1.000.5", can't be read and gives 0.
    /// </summary>
    private float amountFloat;
    /// <summary>
    /// Kept so that a new press can stop the guild test that is still running.
    /// </summary>
    private Routine? guildTest;

    public override string Name => "TestingMode";
    public override string Description => "Open Tests";
    public override int Priority => 1;

    private static ICoroutineStarter Routines => ServiceLocator.GetService<ICoroutineStarter>();
    private static IPaymentManager Payments => ServiceLocator.GetService<IPaymentManager>();
    private static IMusicManager Music => ServiceLocator.GetService<IMusicManager>();
    /// <summary>
    /// Worked out anew at each use, so it follows what is typed in the folder field.
    /// </summary>
    private string Folder => Path.Combine(World.Current.System<Folders>().Data, saveFolder);

    public override void PrintStaticContent(Sketch sketch) { }

    public override void PrintScrollViewContent(Sketch sketch)
    {
        PrintScreenshotTests(sketch);
        if (Pressed(sketch, "CreateGuildsForContest")) CreateGuildsForContest();
        if (Pressed(sketch, "MillCraftableCommand")) MillCraftable();
        // The friends count from 1 and the guild users from 0. With an amount of 16 that makes
        // tester_friend_1 to tester_friend_16, and tester_guild_0 to tester_guild_15.
        if (Pressed(sketch, "GenerateUserCommand")) Generate(1, static login => new GenerateUserDebugCommand(login, asFriend: true), "tester_friend_");
        if (Pressed(sketch, "GenerateUserWithGuild")) Generate(0, static login => new GenerateUserWithGuildDebugCommand(login), "tester_guild_");
        if (Pressed(sketch, "Set target frame rate")) SetFrameRate();
        if (Pressed(sketch, "Set time scale (clamped between 0,1 and 10,0)")) SetTimeScale();
        if (Pressed(sketch, "SpecialOffersNotification")) ShowSpecialOffer();
        if (Pressed(sketch, "Show all animals as shiny (temporarily)")) ShowAnimalsAsShiny();
        if (Pressed(sketch, "Accelerate all breeding without finishing")) AccelerateBreeding();
        if (Pressed(sketch, "Set Sound Loop")) Music.SetSoundLoop(specialOfferId);
        if (Pressed(sketch, "Set Atmo Loop")) Music.SetAtmoLoop(specialOfferId);
        // The switch returns the state it should have after this draw. Toggle is called only when
        // that differs from the present one, or the boxes would flip with each draw.
        if (sketch.Switch("Visualize colliders: NPCController", people.Shown, DebugView.BUTTON_STYLE) != people.Shown) people.Toggle();
        if (sketch.Switch("Visualize colliders: GameObjectOffset", things.Shown, DebugView.BUTTON_STYLE) != things.Shown) things.Toggle();

        sketch.Label("Test Parameters");
        amount = sketch.NumberField("Amount :", amount);
        rawAmountFloat = sketch.NamedField("Amount Float:", rawAmountFloat);
        // Testers of any country write it as they are used to.
        amountFloat = float.TryParse(rawAmountFloat.Replace(',', '.'), CultureInfo.InvariantCulture, out var number) ? number : 0;
        specialOfferId = sketch.NamedField("Special Offer ID:", specialOfferId);
    }

    private void PrintScreenshotTests(Sketch sketch)
    {
        // Read before the buttons below it, so a press already uses the folder of this draw.
        saveFolder = sketch.NamedField("Screenshot Folder:", saveFolder, 300);
        // The run is made only when the tester presses Ok, not when the message is shown.
        if (Pressed(sketch, "WindowScreenshotTest")) Ask("WindowScreenshotTest", () => Start(new WindowScreenshots(Folder)));
        if (Pressed(sketch, "NotificationsScreenshotTestAnimals"))
            Ask("NotificationsScreenshotTest", () => new NotificationScreenshots(Folder).AnimalScreenshotStarter());
        if (Pressed(sketch, "NotificationsScreenshotTest")) Ask("NotificationsScreenshotTest", () => Start(new NotificationScreenshots(Folder)));
        if (Pressed(sketch, "DecoEventWindow"))
        {
            // Only the action of this one step is carried out, and no run is started. Single
            // throws unless exactly one step has this type.
            new WindowScreenshots(Folder).Steps.Single(static step => step.Type == typeof(DecoEventWindow)).Action?.Invoke();
            ClosePanel();
        }
        if (Pressed(sketch, "SingleScreenshotTest"))
        {
            var run = new NotificationScreenshots(Folder);
            // The routine is handed to the run that it belongs to, as Start does, but it takes the
            // single picture instead of the whole series.
            run.Mainroutine = Routines.StartCoroutine(run.SingleScreenshot());
            ClosePanel();
        }
    }

    private static bool Pressed(Sketch sketch, string name) => sketch.Button(name, style: DebugView.BUTTON_STYLE);

    private static void Start(ScreenshotRun run) => run.Mainroutine = Routines.StartCoroutine(run.ScreenShotTestStart());

    /// <summary>Says where the pictures will be, and begins once the tester has read that.</summary>
    private void Ask(string title, Action start)
    {
        // The folder is made before the message, so the tester reads a full path that exists. If
        // it can't be made, this throws and nothing is shown or started.
        var folder = Directory.CreateDirectory(Folder).FullName;
        Bus.Show(new ShowTextMessage(
            this, $"Screenshots will be saved to: {folder}", title, Icons.ATTENTION, [new("Ok", _ => start())]));
        ClosePanel();
    }

    private void CreateGuildsForContest()
    {
        // Two tests at once would take each other's guilds away, since both work on the one guild
        // of the player.
        Routines.StopCoroutine(guildTest);
        guildTest = Routines.StartCoroutine(new GuildContestTest().Run());
        ClosePanel();
    }

    private void MillCraftable()
    {
        // Takes the first stack in the convertible category that also has craftable data. OfType
        // drops the nulls of those without it.
        var craftable = ServiceLocator.GetService<IProductManager>().GetWarehouse().GetProducts()
            .Where(static stack => stack.ProductTemplate.Categories.Contains(ProductCategory.Convertible))
            .Select(static stack => stack.ProductTemplate.GetExtensionData<CraftableInfo>()).OfType<CraftableInfo>().FirstOrDefault();
        if (craftable is null) Log.Warning("Nothing in the warehouse can be milled.");
        else new MillCraftableCommand(craftable, amount).Execute();
    }

    /// <summary>So many new players, one a second.</summary>
    /// <param name="first">The number of the first one.</param>
    private void Generate(int first, Func<string, AbstractDebugCommandHandler> command, string prefix)
    {
        // The amount is passed by value, so changing the field later doesn't alter a series that
        // has begun. Zero or less makes no users.
        Routines.StartCoroutine(Send(amount));

        IEnumerator Send(int count)
        {
            for (var i = first; i < first + count; i++)
            {
                new DebugCommand(command($"{prefix}{i}")).Execute();
                yield return Wait.Seconds(1);
            }
        }
    }

    private void SetFrameRate()
    {
        Log.Info($"Setting target frame rate to {amount}");
        World.Current.System<Pace>().FrameRate = amount;
    }

    private void SetTimeScale()
    {
        // 0.05 becomes 0.1, 25 becomes 10, and 2.5 stays as it is.
        var scale = Math.Clamp(amountFloat, LeastTimeScale, MostTimeScale);
        Log.Info($"Setting time scale to {scale}");
        World.Current.Clock.Scale = scale;
    }

    private void ShowSpecialOffer()
    {
        // Without any offers it ends silently. Only an id that isn't among the existing ones is
        // worth a warning.
        if (ServiceLocator.GetService<ISpecialOffersManager>() is not { Bundles: { Count: > 0 } bundles }) return;
        // The id must match exactly, including upper and lower case.
        if (bundles.FirstOrDefault(bundle => bundle.Id == specialOfferId) is not { } offer)
        {
            Log.Warning($"VOSpecialOfferTemplate with id '{specialOfferId}' not found!");
            return;
        }
        Bus.Show(new ShowPopupMessage(this, typeof(SpecialOffersNotification), null, new SpecialOffersNotificationData { Bundle = offer }));
        ClosePanel();
    }

    /// <summary>Only to the eye.</summary>
    private static void ShowAnimalsAsShiny()
    {
        // Animals with another renderer, without a template instance or without a shiny part are
        // passed over. The flag is set on what is drawn and not on the animal's own data.
        foreach (var animal in ServiceLocator.GetService<IInstanceManager>().Current.EntityManager.GetEntitiesOfType(GameEntityTypeZaz.ANIMALS))
            if ((animal.Renderer as MeshRenderModule)?.TemplateInstance?.FindBelow<AnimalShiny>() is { } shine) shine.IsShiny = true;
    }

    /// <summary>The player still has to look what has come of them.</summary>
    private static void AccelerateBreeding()
    {
        foreach (var slot in ServiceLocator.GetService<IBreedingManager>().BreedingSlots)
        {
            // This passes over both an empty slot and a breeding that is already over, since the
            // pattern matches only one that exists and still runs.
            if (slot.CurrentBreeding is not { IsOver: false }) continue;
            Log.Info($"Accelerating breeding slot: {slot.Id}");
            // It goes through the payment manager like a request of the player. The result isn't
            // looked at, so the loop goes on to the next slot either way.
            Payments.ExecuteRequest(new AccelerateBreedingRequest(slot));
        }
    }
}
