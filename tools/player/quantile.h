#pragma once

#include <algorithm>
#include <vector>

// The value below which that share of them lies. Of none it is 0.
template <class Number> Number quantile(std::vector<Number> values, float share)
{
    std::ranges::sort(values);
    return values.empty() ? 0 : values[size_t(share * float(values.size() - 1))];
}
