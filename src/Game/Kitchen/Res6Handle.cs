using static Zestova.Game.Kitchen.TypeMovePos;

namespace Zestova.Game.Kitchen;

/// <summary>The tapas bar: toast, tortilla, baked cream. Its cat strolls along the wall behind the guests.</summary>
[Template("Prefab/Restaurant/Restaurant6")]
public sealed class Res6Handle() : ManageRestarant(6, plan)
{
    private const float Stroll = 6;

    private static readonly KitchenRow grills = new(First: 8, Item: 2, Food: 1);
    private static readonly KitchenRow eggPans = new(First: 11, Item: 3, Food: 3);
    private static readonly KitchenRow toasts = new(First: 0, Item: 6, Food: 1);
    private static readonly KitchenRow tortillas = new(First: 3, Item: 7, Food: 3);
    private static readonly KitchenRow creams = new(First: 6, Item: 4, Food: 8) { Picture = "cream-tile" };

    private static readonly KitchenPlan plan = new()
    {
        Music = "bgm_res6",
        Foods = [1, 3, 4, 5, 8, 6, 7, 9, 10],
        Plates = [toasts, tortillas, creams],
        Stations =
        [
            new Ingredient(POINT1, "tray-bread", 12, grills),
            new Topping(POINT2, "tray-cheese", 13, toasts, (2, 3), (4, 5)) { Picture = "cheeseGP{13}" },
            new Slices(POINT11, "tray-ham", 14, Machine: "machine-ham", toasts, (2, 4), (3, 5)) { Picture = "Thot{5}" },
            new Machine(POINT3, "machine-ham", Maker: 5, Dish: 0, "ham", Noise.Knife) { Pieces = "ham", Piece = "Meat{14}", Food = 6 },
            new Ingredient(POINT4, "tray-egg", 9, eggPans),
            new Topping(POINT5, "tray-olive", 10, tortillas, (6, 7), (8, 9)) { Picture = "olive{10}" },
            new Topping(POINT6, "tray-tomato", 11, tortillas, (6, 8), (7, 9)) { Picture = "cachua{11}" },
            new Drinks(POINT7, "machine-juice", "cup", Noise.Drinks) { Figure = "juice-machine" },
            .. new Pan(PAN1, grills, toasts, Dish: 2, "toast", Noise.Pan).Row,
            .. new Pan(PAN4, eggPans, tortillas, Dish: 6, "tortilla", Noise.Pan).Row,
            new Machine(POINT9, "machine-cream", Maker: 4, Dish: 10, "oven", Noise.Machine) { Plates = creams, Food = 8 },
            new Topping(POINT12, "tray-berry", 16, creams, (10, 11)) { Sound = "snd_GetGlass" },
            new Topping(POINT13, "tray-wafer", 17, creams, (10, 12)) { Sound = "snd_GetGlass" },
            new Switch(POINT20, "tray-cream", 15, Machine: "machine-cream") { Picture = "catalan-cream{15}" },
        ],
    };

    protected override void Created()
    {
        base.Created();
        var cat = new Figure("kitchen6/figures/cat", "walk") { Position = Layout["cat-from"] };
        Node.Children.Insert(1, cat);
        Walk(cat, isBack: false);
    }

    private void Walk(Figure cat, bool isBack)
    {
        cat.Scale = new Vector2(isBack ? -1 : 1, 1);
        cat.MoveTo(Layout[isBack ? "cat-from" : "cat-to"], Stroll).Ease(Ease.Linear).Then(() => Walk(cat, !isBack));
    }

    [State]
    private static void Prepare() => KitchenStates.Prepare(6);

    [State("busy")]
    private static void Busy() => KitchenStates.Busy(6);
}
