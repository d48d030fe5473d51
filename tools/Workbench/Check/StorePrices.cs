namespace Zestova.Workbench.Check;

/// <summary>Products without a price, and badges that promise another discount than the prices give.</summary>
internal sealed class StorePrices : IRule
{
    public IEnumerable<string> Find(ContentFolder content)
    {
        var prices = content.Read(Table.StorePrices);
        foreach (var (table, product) in Products(content).Where(p => !prices.ContainsKey(p.Product)))
            yield return $"tables/StorePrices.json: has no price for \"{product}\" of {table}";

        foreach (var (file, full, sale, badge) in Badges(content))
        {
            var saved = 100 * (1 - (prices[sale] / prices[full]));
            if (Math.Abs(saved - badge) >= 5)
                yield return $"tables/{file}.json: says -{badge}%, but \"{sale}\" is {saved:0}% cheaper than \"{full}\"";
        }
        // The tags of these are rounded up to the next five: prices on a step, or just below it, keep the promise.
        foreach (var full in (string[])["bundle01", "kit01", "kit02", "featurepack01", "featurepack02", "featurepack03"])
        {
            var saved = (int)(100 * (1 - (prices[$"{full}sale"] / prices[full])));
            if (saved % 5 is 1 or 2)
                yield return $"tables/StorePrices.json: \"{full}sale\" is {saved}% cheaper than \"{full}\", but its tag says -{(saved + 4) / 5 * 5}%";
        }
        // "Save 9%" stands where a gem costs 9% less than in the smallest heap.
        var shop = content.Read(Table.Shop);
        double Gem(int heap) => prices[$"gem0{heap}"] / shop[heap < 7 ? heap : heap + 10].Gems2;
        for (var heap = 1; heap <= 8; heap++)
        {
            var (saved, badge) = (100 * (1 - (Gem(heap) / Gem(1))), shop[heap < 7 ? heap : heap + 10].Bonus);
            if (Math.Abs(saved - badge) > 0.5)
                yield return $"tables/Shop.json: gem pack {heap} says \"Save {badge}%\", but a gem in it is {saved:0}% cheaper than in pack 1";
        }
        if (prices["removeadsale"] <= prices["removeads01"])
            yield return "tables/StorePrices.json: nobody buys \"removeads01\" while \"removeadsale\", which holds more, costs no more";
    }

    private static IEnumerable<(string Table, string Product)> Products(ContentFolder content) =>
        [.. Named(content.Read(Table.KeysIAPGem)[1]).Select(product => ("KeysIAPGem", product)),
            .. Named(content.Read(Table.KeysIAPBundle)[1]).Select(product => ("KeysIAPBundle", product))];

    private static IEnumerable<string> Named(object row) => row.GetType().GetFields()
        .Select(field => field.GetValue(row)).OfType<string>().Where(product => product.Length > 0);

    private static IEnumerable<(string File, string Full, string Sale, int Badge)> Badges(ContentFolder content)
    {
        var shop = content.Read(Table.Shop);
        yield return ("Shop", "welcomepack", "welcomepacksale", shop[13].Bonus);
        yield return ("Shop", "supperwelcomepack", "supperwelcomepacksale", shop[14].Bonus);
        yield return ("Shop", "megawelcomepack", "megawelcomepacksale", shop[16].Bonus);
        yield return ("NoAdsIAP", "removeads", "removeadsale", content.Read(Table.NoAdsIAP).Bonus);
        foreach (var (id, pack) in content.Read(Table.FeaturePack)) yield return ("FeaturePack", $"featurepack0{id}", $"featurepack0{id}sale", pack.Bonus);
    }
}
