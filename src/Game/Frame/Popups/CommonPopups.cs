namespace Tumbloo;

/// <summary>The table of the popups that many screens share, each named by the path of its template.</summary>
public sealed class CommonPopups
{
    public string? simpleTextPopup;
    public string? purchaseSuccessfulPopup;
    public string? popupNotEnoughCurrency;
    public string? exitAppPopup;
    public string? piggyBankPopup;

    /// <summary>Makes the table at this path the current one; without a file there, there is none.</summary>
    public static void Load(string path)
    {
        var game = Runtime.Current;
        var table = game.Resources.Get(path + ".json", file => Json.Plain.Read<CommonPopups>(File.ReadAllText(file))!);
        if (table == null) game.Managers.Remove<CommonPopups>();
        else game.Managers.Set(table);
    }

    // Each gives the template, or none where no table is loaded.

    public static Func<SceneObject>? GetSimpleTextPopup() => Find(table => table.simpleTextPopup);
    public static Func<SceneObject>? GetPurchaseSuccessPopup() => Find(table => table.purchaseSuccessfulPopup);
    public static Func<SceneObject>? GetNotEnoughCurrency() => Find(table => table.popupNotEnoughCurrency);
    public static Func<SceneObject>? GetExitAppPopup() => Find(table => table.exitAppPopup);
    public static Func<SceneObject>? GetPiggyBankPopup() => Find(table => table.piggyBankPopup);

    static Func<SceneObject>? Find(Func<CommonPopups, string?> choose) =>
        Runtime.Current.Managers.Find<CommonPopups>() is { } table && choose(table) is { } path
            ? Runtime.Current.Resources.Template(path)
            : null;
}
