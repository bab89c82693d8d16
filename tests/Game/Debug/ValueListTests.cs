/*
 * Checks which values the type converters offer the content editor for the members of conditions
 * and actions. Three static hooks supply the lists that come from outside; the constructor fills
 * them with recognisable answers and Dispose empties them again. The tests then ask the
 * converters, partly through the property they belong to, since that tells them which list is
 * wanted.
 */
using System.ComponentModel;
using Halvorn.Fennic.Debug.Editor;
using Halvorn.Fennic.Progress.Actions;
using Halvorn.Fennic.Progress.Conditions.Crafting;
using Halvorn.Fennic.Progress.Conditions.Items;
using Halvorn.Fennic.Progress.Conditions.Money;
using Halvorn.Fennic.Progress.Conditions.Screens;
using Halvorn.Fennic.Progress.Conditions.Story;
using Halvorn.Fennic.Ui.Popups;

namespace Halvorn.Tests.Game.Debug;

/// <summary>What the content editor is told about the members of conditions and actions.</summary>
public sealed class ValueListTests : IDisposable
{
    public ValueListTests()
    {
        // Answers with the table and column it was asked for, so the expected values show which
        // list a member refers to.
        ExcelFieldConverter.GetValidValues = static (table, column) => [$"{table}/{column}"];
        ParkTemplateIdConverter.GetValidValues = static () => ["park_main"];
        SpecialOffersFieldConverter.GetValidValues = static () => ["summer"];
    }

    /// <summary>
    /// The hooks are static and would otherwise stay set for whatever runs next in the same
    /// process.
    /// </summary>
    public void Dispose()
    {
        ExcelFieldConverter.GetValidValues = null;
        ParkTemplateIdConverter.GetValidValues = null;
        SpecialOffersFieldConverter.GetValidValues = null;
    }

    /// <summary>
    /// A null at the front means that the list also offers no value at all. The last row expects an
    /// empty list that is exclusive all the same.
    /// </summary>
    [Theory]
    [InlineData(typeof(AddProductAction), "ProductId", "items/identifier", "parts/identifier")]
    [InlineData(typeof(ConvertProductCondition), "ProductId", null, "items/identifier")]
    [InlineData(typeof(ProductCompletedCondition), "ProductId", "items/product_id [dont_import]")]
    [InlineData(typeof(ItemInParkCondition), "ParkTemplateId", null, "park_main")]
    [InlineData(typeof(UnlockParkAction), "TemplateId", "park_main")]
    [InlineData(typeof(SpecialOfferActiveCondition), "OfferId", "Any", "summer", "None")]
    [InlineData(typeof(NotPlacableReasonShownCondition), "Reason", "NotEnoughPlace")]
    [InlineData(typeof(CreateTaskAction), "task_template_id")]
    public void A_member_takes_the_values_of_its_list(Type type, string member, params string?[] values)
    {
        var property = TypeDescriptor.GetProperties(type)[member]!;
        var context = new Member(property);
        // Exclusive means that only listed values may be entered, so a list must both exist and be
        // binding.
        Assert.True(property.Converter.GetStandardValuesSupported(context) && property.Converter.GetStandardValuesExclusive(context));
        Assert.Equal(values, property.Converter.GetStandardValues(context)!.Cast<string?>());
    }

    [Fact]
    public void Without_the_editor_a_list_holds_only_what_the_game_knows()
    {
        // Takes the hooks away early. xUnit calls Dispose again after the test, which only sets
        // them to null once more.
        Dispose();
        Assert.Equal(["park_extension"], new EntityConverter().GetStandardValues()!.Cast<string?>());
        Assert.Equal([null], new QuestProviderConverter().GetStandardValues()!.Cast<string?>());
        // The fixed entries remain without the hook; with it, summer stands between them.
        Assert.Equal(["Any", "None"], new SpecialOffersFieldConverter().GetStandardValues()!.Cast<string?>());
    }

    [Fact]
    public void Popups_and_windows_are_listed_by_their_names()
    {
        var popups = new PopupTypeConverter().GetStandardValues()!.Cast<string>().ToList();
        Assert.Contains(nameof(StandardNotification), popups);
        // Order sorts by the current culture, so the converter has to sort in the same way.
        Assert.Equal(popups.Order(), popups);
        Assert.Contains("SettingsWindow", new WindowTypeConverter().GetStandardValues()!.Cast<string>());
    }

    /// <summary>
    /// The list is joined with commas and no spaces, by the converter of the member and not by that
    /// of the list type.
    /// </summary>
    [Fact]
    public void Several_dialogues_stand_in_one_line() => Assert.Equal(
        "a,b,c",
        TypeDescriptor.GetProperties(typeof(AnyDialogueFinishedCondition))["dialogue_ids"]!.Converter.ConvertToString(new List<string> { "a", "b", "c" }));

    /// <summary>
    /// Tells a converter the property and nothing else. Instance is null, so the list can depend
    /// only on how the member is declared.
    /// </summary>
    private sealed class Member(PropertyDescriptor property) : ITypeDescriptorContext
    {
        public IContainer? Container => null;
        public object? Instance => null;
        public PropertyDescriptor PropertyDescriptor => property;
        public object? GetService(Type serviceType) => null;
        public void OnComponentChanged() { }
        public bool OnComponentChanging() => true;
    }
}
